/** Renders articles and printed reports. */
export interface TemplateEngine {
  /** By name, in the form into which this engine compiles them. */
  templates?: Record<string, object>;
}

/** Gives an engine the templates that were compiled when the application was built. */
export type PrecompiledTemplatesInjector = (engine: TemplateEngine) => void;
