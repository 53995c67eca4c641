import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { View } from 'react-native';

import { Page } from '../content/article/page';
import { readPage } from '../content/article/read-page';
import { ScrollView } from '../widgets';
import { Example } from './section';

const PICTURE = `data:image/svg+xml,${encodeURIComponent(
  '<svg xmlns="http://www.w3.org/2000/svg" width="600" height="200"><rect width="600" height="200" fill="teal"/></svg>',
)}`;

const LONG_WORD = 'Pneumonoultramicroscopicsilicovolcanoconiosis-and-more';

const place = 'sectionid="s" articleid="a" packageid="p"';

const everyTag = readPage(`<article><img class="leadimage" src="${PICTURE}">
<articlebody><title>A title that is longer than one line</title><subtitle>Its subtitle</subtitle>
<section title="Words" ${place}>
<p>Words can be <b>bold</b>, <i>slanted</i>, <b>or <em>both</em></b>, <u>underlined</u>, <s>struck out</s>,
<small>small</small>, <mark>marked</mark>, x<sub>1</sub>, x<sup>2</sup> or <code>code</code>.<br>
They can lead <a href="content://p/a">inside</a> or <a href="http://elsewhere.localhost">outside</a>.</p>
<subtitle>A subtitle in a section</subtitle><blockquote>${LONG_WORD}</blockquote>
<h2>A heading</h2><pre>  as it
    was written</pre><hr>
<dl><dt>A term</dt><dd>What it means</dd></dl>
<figure><img src="${PICTURE}" alt="A picture"><figcaption>Below a picture</figcaption></figure>
<a href="content://p/a"><img src="${PICTURE}" alt="A pressable picture"></a></section>
<section title="Lists and tables" ${place} expandable startsexpanded="true">
<ul><li>One<ul><li>Within one<ol start="9"><li>${LONG_WORD}</li><li>Ten</li></ol></li></ul></li><li>Two</li></ul>
<table><caption>A table</caption><tr><th>Day</th><th colspan="2">Walks</th></tr>
<tr><td>Monday</td><td>10 minutes</td><td>${LONG_WORD}</td></tr></table>
<section title="A part of it" ${place} expandable startsexpanded="true"><p>Its text</p></section></section>
<section title="Films" ${place}><bunnynetvideo videoid="v" libraryid="l" caption="A film"/>
<youtube videoid="v" caption="Another film"/></section></articlebody></article>`);

const { Navigator, Screen } = createNativeStackNavigator();

export const Articles = () => (
  <Example name="Page, with every tag">
    <View style={{ height: 700 }}>
      <NavigationContainer documentTitle={{ enabled: false }}>
        <Navigator screenOptions={{ headerShown: false }}>
          <Screen name="Screen">
            {() => (
              <ScrollView>
                <Page parts={everyTag} article={{ packageId: 'p', id: 'a' }} />
              </ScrollView>
            )}
          </Screen>
        </Navigator>
      </NavigationContainer>
    </View>
  </Example>
);
