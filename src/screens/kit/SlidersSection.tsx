import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Chip } from '#/components/elements/buttons/Chip';
import { Card } from '#/components/elements/cards/Card';
import { StepSlider } from '#/components/elements/fields/StepSlider';
import { Carousel } from '#/components/elements/lists/Carousel';
import { PageDots } from '#/components/elements/lists/PageDots';
import { Pager } from '#/components/elements/lists/Pager';
import { SlidingPane } from '#/components/elements/lists/SlidingPane';
import { Strip } from '#/components/elements/lists/Strip';
import { Wallpaper } from '#/components/elements/pictures/Wallpaper';
import { Text } from '#/components/elements/text/Text';
import { screenPadding } from '#/constants/theme';
import { Sample, Section } from './Section';

const PACKS = ['1 month', '3 months', '6 months', '12 months'];
const SLIDES = (['nfw-bg1', 'nfw-bg2', 'nfw-bg3'] as const).map((name) => (
  <Wallpaper key={name} name={name} />
));

/** All samples but the last show the same choice. */
export function SlidersSection() {
  const [chosen, setChosen] = useState(1);
  const chips = PACKS.map((pack, index) => (
    <Chip key={pack} title={pack} onPress={() => setChosen(index)} />
  ));

  return (
    <Section title="Sliders and carousels">
      <Sample name="StepSlider">
        <StepSlider label="Pack" maximum={PACKS.length - 1} value={chosen} onChange={setChosen} />
      </Sample>
      <Sample name="Strip">
        <Strip>{chips}</Strip>
      </Sample>
      <Sample name="Pager and PageDots">
        <Pager
          variant="cards"
          label="Packs"
          pages={chips}
          pageShare={0.6}
          index={chosen}
          onIndexChange={setChosen}
        />
        <PageDots count={PACKS.length} index={chosen} />
      </Sample>
      <Sample name="SlidingPane">
        <View style={styles.panes}>
          {PACKS.map((pack, index) => (
            <SlidingPane key={pack} isSelected={index === chosen} side={index < chosen ? -1 : 1}>
              <Card shadow={false}>
                <Text text={pack} />
              </Card>
            </SlidingPane>
          ))}
        </View>
      </Sample>
      <Sample name="Carousel">
        <View style={styles.slides}>
          <Carousel label="Wallpapers" slides={SLIDES} isPlaying={false} dotsBottom={16} />
        </View>
      </Sample>
    </Section>
  );
}

const styles = StyleSheet.create({
  panes: { height: 72, overflow: 'hidden' },
  slides: { height: 640, marginHorizontal: -screenPadding },
});
