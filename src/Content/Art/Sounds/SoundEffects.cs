/*
 * Registers the sound effects while it is constructed: the property initialisers hand score text
 * to the shelf, which adds clips under keys that begin with "Sounds/" and returns the containers
 * kept here. Names come from the properties through CallerMemberName, so renaming a property also
 * renames its container and asset keys. The shelf's dictionary throws on a repeated name, so one
 * shelf can serve only one instance of this class. The choice between Click, Tune, Fanfare and
 * Noise sets the loudness, and Noise also passes ranges for volume and pitch. World sources are
 * the exception, as they are created on request.
 */
namespace Pallmere.Content.Art;

/// <summary>All sound effects, with one line for each. Their melodies only use C, D, E, G and A, which fit all music of the game.</summary>
public sealed class SoundEffects(SoundShelf shelf, AudioGroup? group)
{
    // The greatest distance at which a sound can be heard. The listener is at the camera, which can be 72 units away.
    private const float Earshot = 160;

    /// <summary>
    /// Rises from C4 to E6 in 13 notes, and the arrays below depend on this order and length.
    /// Harvests starts at index 3, so its 10 notes run from G4 to E6. Sowings takes the first 9, C4
    /// to G5, and Merges uses all 13. The calls within one array would share a caller name and
    /// clash, so each passes its own, such as Harvest1 or Merge13. A Noise property named Harvest
    /// would also claim the clip key Sounds/Harvest1.
    /// </summary>
    private static readonly string[] Scale = ["C4", "D4", "E4", "G4", "A4", "C5", "D5", "E5", "G5", "A5", "C6", "D6", "E6"];

    // Screens
    public AudioContainer Tap { get; } = shelf.Click("wood G5 / drum 240 loud -8");
    /// <summary>
    /// Rises over the two notes that Close plays in falling order, so change both together to keep
    /// them a pair.
    /// </summary>
    public AudioContainer Open { get; } = shelf.Click("marimba G4 C5 every 0.06");
    public AudioContainer Close { get; } = shelf.Click("marimba C5 G4 every 0.06");
    /// <summary>
    /// Mirrors SwitchOff in the same way: E5 to A5 for on, A5 to E5 for off.
    /// </summary>
    public AudioContainer SwitchOn { get; } = shelf.Click("wood E5 A5 every 0.05");
    public AudioContainer SwitchOff { get; } = shelf.Click("wood A5 E5 every 0.05");
    public AudioContainer TurnPage { get; } = shelf.Click("leaves 1500>2600 long 0.16 loud -14>0>-30");
    /// <summary>
    /// Both layers have two strokes 0.1 apart, so each marimba note falls together with a drum
    /// stroke. Changing only one interval would pull them apart.
    /// </summary>
    public AudioContainer Refuse { get; } = shelf.Click("marimba E4 D4 every 0.1 / drum 150 130 every 0.1 loud -6");
    /// <summary>
    /// The only Tune among the screen sounds, which makes it 6 decibels louder than the clicks
    /// around it (-17 instead of -23).
    /// </summary>
    public AudioContainer Notification { get; } = shelf.Tune("kalimba E5 G5 C6 every 0.09 / room 0.15");
    public AudioContainer SpeechBubble { get; } = shelf.Click("whistle 420>620 long 0.05 / wood D5 loud -8");
    public AudioContainer DialogueClick { get; } = shelf.Click("wood D5 / marimba D5 loud -10");
    public AudioContainer DialogueSkip { get; } = shelf.Click("leaves 2400>1400 long 0.12 loud -10>0>-30 / wood A4 at 0.06");

    // Goods
    public AudioContainer Coin { get; } = shelf.Click("celesta E6 A6 every 0.06 / wood E6 loud -14");
    /// <summary>
    /// Being a Tune, this is louder than the single Coin, which is a Click. The wood has four notes
    /// and the celesta six at the same interval, so the last two celesta notes, at 0.2 and 0.25,
    /// sound without wood.
    /// </summary>
    public AudioContainer Coins { get; } = shelf.Tune("celesta E6 G6 D6 A6 E6 A6 every 0.05 / wood E6 G6 D6 A6 every 0.05 loud -16");
    public AudioContainer Diamond { get; } = shelf.Click("celesta A5 E6 A6 every 0.05 / harp A4 loud -8 / room 0.3");
    public AudioContainer Energy { get; } = shelf.Tune("marimba C5 E5 G5 every 0.045 / whistle 500>1000 long 0.14 loud -16>-10>-30");
    public AudioContainer Experience { get; } = shelf.Click("kalimba G5 A5 C6 every 0.05");
    public AudioContainer Loot { get; } = shelf.Tune("kalimba E5 A5 every 0.06 / wood E5 loud -10");
    public AudioContainer Sold { get; } = shelf.Tune("celesta A5 E6 every 0.08 / drum 180 loud -8 / wood A4 C5 every 0.08 loud -8");
    /// <summary>
    /// The marimba plays at 0 and 0.07, and the celesta enters one interval later at 0.14, so the
    /// two layers form one continuous rise.
    /// </summary>
    public AudioContainer Purchase { get; } = shelf.Tune("marimba G4 C5 every 0.07 / celesta E6 G6 every 0.06 at 0.14 loud -5");

    // Rewards
    public AudioContainer Reward { get; } = shelf.Fanfare("kalimba C5 E5 G5 C6 every 0.08 / guitar C4 G4 at 0.24 loud -5 / room 0.2");
    /// <summary>
    /// The five marimba notes end at 4 x 0.09 = 0.36, and the harp follows on the next beat at
    /// 0.45. If the interval or the number of notes changes, the start times of harp and celesta
    /// have to move too.
    /// </summary>
    public AudioContainer GreatReward { get; } = shelf.Fanfare("""
        marimba C4 G4 C5 E5 G5 every 0.09
        / harp C4 G4 E5 C6 every 0.03 at 0.45
        / celesta G6 C7 every 0.08 at 0.5 loud -10
        / room 0.25
        """);
    /// <summary>
    /// The fourth marimba note comes at 3 x 0.12 = 0.36, which is where horn and harp start, so the
    /// chord lands on the high C5. A new marimba interval needs new start times for these layers.
    /// </summary>
    public AudioContainer LevelUp { get; } = shelf.Fanfare("""
        marimba G4 G4 G4 C5 every 0.12
        / horn C4 E4 G4 at 0.36 long 0.9 loud -9>-7>-20
        / harp C4 G4 C5 E5 G5 every 0.04 at 0.36
        / celesta E6 G6 C7 every 0.1 at 0.5 loud -11
        / room 0.25
        """);
    /// <summary>
    /// The guitar starts with the third marimba note, at 2 x 0.1 = 0.2, and its notes are only 0.02
    /// apart, so they are heard almost as one chord.
    /// </summary>
    public AudioContainer QuestComplete { get; } = shelf.Fanfare("""
        marimba E4 G4 C5 every 0.1
        / guitar C3 G3 C4 E4 every 0.02 at 0.2 loud -3
        / room 0.2
        """);
    public AudioContainer OrderComplete { get; } = shelf.Tune("kalimba G4 C5 E5 every 0.08 / celesta C6 at 0.16 loud -10 / room 0.15");
    public AudioContainer Star { get; } = shelf.Tune("celesta G5 D6 G6 every 0.05 / room 0.3");
    /// <summary>
    /// The harp starts at 0.28, just before the air layer of length 0.3 ends, so no gap is left
    /// between them.
    /// </summary>
    public AudioContainer ChestOpens { get; } = shelf.Fanfare("""
        wood D4 A3 every 0.09 loud -4
        / air 260>480 long 0.3 loud -26>-12>-34
        / harp G4 C5 E5 G5 C6 every 0.05 at 0.28
        / room 0.25
        """);
    /// <summary>
    /// A single line is wrapped into an array with one take, so the container is named CardTurns
    /// but its clip is CardTurns1.
    /// </summary>
    public AudioContainer CardTurns { get; } = shelf.Noise("leaves 1800>3200 long 0.09 loud -10>0>-26 / wood G5 at 0.07 loud -6");
    /// <summary>
    /// The three rarity sounds begin with the same G5 and C6 and grow with the rarity: two celesta
    /// notes here, three for ItemEpic and five for ItemLegendary. The last is also a Fanfare, at
    /// -14 instead of -17 decibels.
    /// </summary>
    public AudioContainer ItemRare { get; } = shelf.Tune("celesta G5 C6 every 0.07 / room 0.2");
    public AudioContainer ItemEpic { get; } = shelf.Tune("celesta G5 C6 E6 every 0.07 / harp C4 loud -6 / room 0.25");
    public AudioContainer ItemLegendary { get; } = shelf.Fanfare("""
        celesta G5 C6 E6 G6 C7 every 0.07
        / harp C4 G4 C5 every 0.04 loud -4
        / room 0.3
        """);
    public AudioContainer TimerSkipped { get; } = shelf.Tune("""
        air 500>2600 long 0.28 loud -24>-8>-30
        / kalimba C5 D5 E5 G5 A5 every 0.04
        / celesta C6 at 0.22 loud -6
        """);

    // The field
    public AudioContainer HarvestGrain { get; } = shelf.Noise([
        "leaves 1900>3300 long 0.28 loud -14>0>-32",
        "leaves 2200>3000>2600 long 0.25 loud -10>0>-32",
    ]);
    /// <summary>
    /// Two takes become the clips HarvestFruit1 and HarvestFruit2 in one container. They differ in
    /// pitch and length, so that repeated harvesting sounds less uniform.
    /// </summary>
    public AudioContainer HarvestFruit { get; } = shelf.Noise([
        "leaves 1700 long 0.16 loud -4>-30 / whistle 420>700 long 0.05 at 0.02 loud -3",
        "leaves 2000 long 0.14 loud -4>-30 / whistle 470>760 long 0.05 at 0.02 loud -3",
    ]);
    public AudioContainer CropCollected { get; } = shelf.Noise([
        "wood C5 / leaves 2300 long 0.12 loud -6>-32",
        "wood D5 / leaves 2100 long 0.12 loud -6>-32",
    ]);
    public AudioContainer Sow { get; } = shelf.Noise("patter 1900 long 0.22 loud -4>0>-32 / drum 150 loud -8");
    /// <summary>
    /// Patter and drum come in at about 0.1, while the air layer is still fading, so the soil seems
    /// to fall at the end of the stroke.
    /// </summary>
    public AudioContainer Dig { get; } = shelf.Noise([
        "air 1400>600 long 0.14 loud -14>0>-36 / patter 900 long 0.2 at 0.1 loud -6>-34 / drum 100 at 0.1 loud -6",
        "air 1200>500 long 0.16 loud -14>0>-36 / patter 800 long 0.22 at 0.1 loud -6>-34 / drum 110 at 0.11 loud -6",
    ]);
    public AudioContainer CutGrass { get; } = shelf.Noise([
        "air 1300>3000>2000 long 0.16 loud -20>0>-34",
        "air 1500>3300>2200 long 0.14 loud -20>0>-34",
    ]);

    /// <summary>The notes for harvesting several plots in one movement, each one step higher than the previous one.</summary>
    public AudioContainer[] Harvests { get; } =
    [
        .. Scale[3..].Select((note, i) => shelf.Tune($"kalimba {note} / leaves 2000>3200 long 0.2 loud -10>-3>-32", $"Harvest{i + 1}")),
    ];

    /// <inheritdoc cref="Harvests"/>
    public AudioContainer[] Sowings { get; } =
        [.. Scale[..9].Select((note, i) => shelf.Tune($"wood {note} loud -3 / patter 1900 long 0.2 loud -6>-2>-32", $"Sowing{i + 1}"))];

    // Wood, stone and buildings
    public AudioContainer Chop { get; } = shelf.Noise([
        "drum 170>90 / wood E4 loud -2 / air 1600>600 long 0.07 loud -4>-40",
        "drum 160>85 / wood D4 loud -2 / air 1400>600 long 0.08 loud -4>-40",
    ]);
    /// <summary>
    /// The wood cracks at 0, 0.09, 0.18 and 0.27. The heavy drum at 0.75 falls within the leaves,
    /// and the second one at 0.9 comes just as they end.
    /// </summary>
    public AudioContainer TreeFalls { get; } = shelf.Noise("""
        wood 310 350 290 380 every 0.09 loud -12
        / leaves 1500>900 long 0.9 loud -34>-6>-2>-36
        / drum 85>50 at 0.75
        / drum 110 at 0.9 loud -8
        """);
    /// <summary>
    /// The second take is about a tenth lower in all three layers, for example 1350 instead of
    /// 1500. That is more than the 6 percent by which Noise varies the pitch either way.
    /// </summary>
    public AudioContainer Mine { get; } = shelf.Noise([
        "metal 1500 / wood 900 / air 2200 long 0.05 loud -10>-40",
        "metal 1350 / wood 820 / air 2000 long 0.05 loud -10>-40",
    ]);
    public AudioContainer RockBreaks { get; } = shelf.Noise("""
        drum 110>60
        / patter 700>500 long 0.5 loud 0>-12>-40
        / wood 420 560 380 every 0.06 at 0.04 loud -10
        """);
    public AudioContainer Explosion { get; } = shelf.Noise("""
        drum 95>35
        / air 420>110 long 0.9 loud 0>-14>-44
        / patter 600 long 0.9 at 0.12 loud -16>-44
        """);
    /// <summary>
    /// Three blows, with all layers at the same interval of 0.17. They stay single blows only while
    /// the three intervals and the numbers of strokes agree.
    /// </summary>
    public AudioContainer Hammer { get; } = shelf.Noise("""
        wood 700 700 760 every 0.17
        / drum 210 210 220 every 0.17 loud -4
        / air 2300 2300 2300 every 0.17 long 0.03 loud -14>-40
        """);
    public AudioContainer BuildingPlaced { get; } = shelf.Noise("drum 120>65 / brush 600 loud -8 / wood G4 C4 every 0.06 at 0.05 loud -5");
    public AudioContainer BuildingStep { get; } = shelf.Tune("wood C5 C5 every 0.1 / marimba C4 E4 every 0.1 at 0.1");
    /// <summary>
    /// Each layer starts one beat after the previous one ends: three knocks 0.09 apart lead to the
    /// marimba at 0.27, and its fourth note at 0.27 + 3 x 0.09 = 0.54 coincides with the guitar.
    /// </summary>
    public AudioContainer BuildingFinished { get; } = shelf.Fanfare("""
        wood C5 C5 C5 every 0.09 loud -5
        / marimba C4 E4 G4 C5 every 0.09 at 0.27
        / guitar C3 G3 C4 E4 every 0.02 at 0.54 loud -3
        / room 0.2
        """);
    /// <summary>
    /// The drum interval is twice that of the wood, so its two strokes fall on the first and third
    /// knocks, at 0 and 0.22.
    /// </summary>
    public AudioContainer MachineStarts { get; } = shelf.Noise("""
        wood 300 340 300 340 every 0.11
        / drum 100 110 every 0.22 loud -4
        / air 500>800 long 0.5 loud -30>-16>-36
        """);

    // Exploring
    public AudioContainer LanternLit { get; } =
        shelf.Tune("air 500>1400 long 0.2 loud -20>-6>-36 / celesta A5 E6 every 0.09 at 0.1 / room 0.3");
    /// <summary>
    /// The harp begins at 0.3 together with the second horn note.
    /// </summary>
    public AudioContainer TotemWakes { get; } =
        shelf.Tune("horn A4 E4 every 0.3 long 0.25 loud -4 / harp A3 E4 A4 C5 every 0.06 at 0.3 / room 0.3");

    // Water
    public AudioContainer BoatBell { get; } = shelf.Tune("bell A4 A4 every 0.55 / room 0.2");
    public AudioContainer BoatLeaves { get; } = shelf.Tune("""
        horn C3 G3 long 1.2 rise 0.12 fall 0.4
        / air 600 long 1.4 loud -34>-20>-40
        / room 0.2
        """);

    // Animals
    public AudioContainer Cow { get; } = shelf.Noise([
        "cow 135>165>155>115 long 1.3 loud -16>0>-2>-14",
        "cow 125>150>150>105 long 1.1 loud -14>0>-1>-14",
    ]);
    public AudioContainer Sheep { get; } = shelf.Noise(["sheep 300>340>280 long 0.8 flutter 8", "sheep 330>360>310 long 0.65 flutter 9"]);
    public AudioContainer Pig { get; } = shelf.Noise(["pig 105>125>95 100>130>85 every 0.26 long 0.17", "pig 110>140>100 long 0.24"]);
    public AudioContainer Hen { get; } = shelf.Noise([
        "hen 370>520>350 360>500>340 380>760>430 every 0.19 long 0.12",
        "hen 360>500>330 370>540>340 every 0.2 long 0.11",
    ]);
    public AudioContainer Duck { get; } = shelf.Noise(["duck 245>280>215 240>270>205 every 0.24 long 0.15", "duck 250>290>210 long 0.17"]);
    /// <summary>
    /// Uses the duck voice at a lower pitch and with a flutter, so a change to that voice also
    /// affects this sound.
    /// </summary>
    public AudioContainer Frog { get; } =
        shelf.Noise(["duck 95>120>90 105>135>95 every 0.3 long 0.2 flutter 28", "duck 130>160>110 long 0.26 flutter 32"]);
    /// <summary>
    /// Uses the hen voice at a higher pitch, so it depends on that voice as Hen does.
    /// </summary>
    public AudioContainer Fox { get; } = shelf.Noise(["hen 620>980>700 640>1020>720 every 0.17 long 0.09", "hen 600>1050>640 long 0.16"]);
    public AudioContainer AnimalEats { get; } = shelf.Noise("""
        leaves 1300 1500 1250 1450 every 0.15 long 0.1 loud -6>0>-30
        / wood 400 430 380 410 every 0.15 loud -14
        """);
    public AudioContainer AnimalRevived { get; } = shelf.Tune("kalimba G4 A4 C5 E5 every 0.07 / whistle 700>1100 long 0.1 at 0.3 loud -12");
    public AudioContainer AnimalBoosted { get; } = shelf.Tune("marimba C4 E4 G4 every 0.06 / celesta G5 C6 every 0.06 at 0.16 loud -6");

    // The merge board
    public AudioContainer ItemProduced { get; } = shelf.Noise([
        "whistle 330>720 long 0.06 / wood A4 loud -6",
        "whistle 360>780 long 0.06 / wood C5 loud -6",
    ]);
    public AudioContainer ItemSwaps { get; } = shelf.Noise("air 700>1500>800 long 0.14 loud -20>0>-34 / wood D5 at 0.09 loud -4");
    public AudioContainer ItemDrops { get; } = shelf.Noise("wood C5 / drum 190>140 loud -4");
    public AudioContainer BubblePops { get; } = shelf.Noise("whistle 620>1300 long 0.05 / air 2200 long 0.04 loud -8>-40");
    /// <summary>
    /// Begins with the same whistle as BubblePops, and the celesta follows at 0.05, when the
    /// whistle ends. As a Tune it keeps its pitch, so the melody stays in key.
    /// </summary>
    public AudioContainer BubbleOpens { get; } = shelf.Tune("""
        whistle 620>1300 long 0.05 loud -4
        / celesta E6 G6 C7 every 0.05 at 0.05 loud -2
        """);
    public AudioContainer BoardFull { get; } = shelf.Click("drum 170 170 every 0.11 / wood A4 A4 every 0.11");
    public AudioContainer OrderReceived { get; } = shelf.Tune("wood G5 loud -6 / marimba D4 G4 every 0.09");

    /// <summary>The notes for merging several items of a chain, each one step higher than the previous one.</summary>
    public AudioContainer[] Merges { get; } =
        [.. Scale.Select((note, i) => shelf.Tune($"marimba {note} / kalimba {note} loud -4 / wood {note} loud -12", $"Merge{i + 1}"))];

    /// <summary>Returns an audio source for effects that come from a place in the world.</summary>
    public AudioSource NewWorldSource() => new() { Group = group, Reach = Earshot };
}
