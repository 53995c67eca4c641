/** The name under which the application keeps all its secrets. */
export const secureStorageLocation = 'org.example.quenlow.secrets';
