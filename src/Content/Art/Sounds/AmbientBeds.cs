namespace Pallmere.Content.Art;

/// <summary>The background sounds that play all the time, independently of the music.</summary>
public sealed class AmbientBeds(SoundShelf shelf)
{
    /// <summary>The sound of the farm by day: light wind, leaves and birds.</summary>
    public AudioContainer Meadow { get; } = shelf.Bed(36, """
        breeze 260>420>300>460>260 loud -6>0>-5>1>-6
        / leaves 2100 loud -26>-20>-27>-19>-26
        / whistle A6>C7 G6>E6 A6>C7 G6>D6 every 0.13 long 0.09 times 6 stray 2 loud -15
        / whistle E7>D7 E7>D7 E7>D7 every 0.1 long 0.05 times 5 stray 2 loud -20
        / whistle D6>G6>E6 long 0.28 times 5 stray 3 loud -16
        """);

    /// <summary>The sound of the farm at night, with a distant owl.</summary>
    public AudioContainer Crickets { get; } = shelf.Bed(32, """
        breeze 190>260>200 loud 0>-4>0
        / whistle 3300 3300 every 0.24 long 0.12 flutter 33 times 38 stray 0.4 loud -19
        / whistle 2700 long 0.3 flutter 24 times 14 stray 0.3 loud -23
        / horn 390>370 385>345 every 0.55 long 0.42 rise 0.1 fall 0.2 times 3 stray 0.5 loud -14
        / room 0.1
        """);

    /// <summary>The sound of Hazel Gap: a brook, a cuckoo and a woodpecker.</summary>
    public AudioContainer SpringWood { get; } = shelf.Bed(36, """
        leaves 1800 loud -18>-12>-19>-11>-18
        / air 420>480>420 loud -5
        / whistle 420>700 long 0.05 times 60 stray 6 loud -16
        / whistle E5 C5 every 0.32 long 0.2 times 4 stray 0.3 loud -12
        / wood 900 900 900 900 900 900 900 every 0.055 times 3 stray 1 loud -14
        / whistle G6>D7 E7>A6 G6>D7 every 0.11 long 0.07 times 9 stray 3 loud -17
        / room 0.12
        """);

    /// <summary>The sound of Chalkstep: cicadas, a distant chisel and falling stones.</summary>
    public AudioContainer Quarry { get; } = shelf.Bed(32, """
        breeze 320>480>340>320 loud -4>0>-6>-4
        / whistle 3900 long 1.8 rise 0.5 fall 0.6 flutter 42 times 8 stray 0.6 loud -24
        / metal 1400 1400 1400 every 0.45 times 3 stray 1 loud -20
        / patter 900>600 long 0.7 times 4 stray 3 loud -12
        / room 0.2
        """);

    /// <summary>The sound of Reedlight Fen: reeds, frogs and a sleepy duck.</summary>
    public AudioContainer Marsh { get; } = shelf.Bed(32, """
        breeze 180>250>180 loud 0>-4>0
        / leaves 1400 loud -24>-17>-24
        / duck 150>175 150>180 every 0.22 long 0.14 flutter 28 times 14 stray 3 loud -12
        / duck 245>280>215 long 0.15 times 3 stray 1 loud -16
        / whistle 3300 3300 every 0.24 long 0.12 flutter 33 times 20 stray 0.4 loud -22
        / whistle 300>520 long 0.07 times 12 stray 5 loud -14
        / room 0.15
        """);

    /// <summary>The sound of Bellwether Top: a thin wind and the bells of the flock.</summary>
    public AudioContainer Summit { get; } = shelf.Bed(36, """
        breeze 300>620>380>760>300 loud -6>0>-7>1>-6
        / air 900>1300>900 loud -24>-17>-24
        / bell A5 G5 A5 every 0.35 times 5 stray 0.2 loud -22
        / sheep 300>340>280 long 0.7 flutter 8 times 2 stray 2 loud -18
        / room 0.2
        """);
}
