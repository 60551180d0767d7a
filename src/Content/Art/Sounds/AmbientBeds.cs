using Pallmere.Shared.Audio;

namespace Pallmere.Content.Art;

/// <summary>What is always there to hear, outside of all music.</summary>
public sealed class AmbientBeds(SoundShelf shelf)
{
    /// <summary>By day: light wind, leaves and birds.</summary>
    public AudioContainer Meadow { get; } = shelf.Bed(36, """
        breeze 260>420>300>460>260 loud -6>0>-5>1>-6
        / leaves 2100 loud -26>-20>-27>-19>-26
        / whistle A6>C7 G6>E6 A6>C7 G6>D6 every 0.13 long 0.09 times 6 stray 2 loud -15
        / whistle E7>D7 E7>D7 E7>D7 every 0.1 long 0.05 times 5 stray 2 loud -20
        / whistle D6>G6>E6 long 0.28 times 5 stray 3 loud -16
        """);

    /// <summary>By night, with an owl far off.</summary>
    public AudioContainer Crickets { get; } = shelf.Bed(32, """
        breeze 190>260>200 loud 0>-4>0
        / whistle 3300 3300 every 0.24 long 0.12 flutter 33 times 38 stray 0.4 loud -19
        / whistle 2700 long 0.3 flutter 24 times 14 stray 0.3 loud -23
        / horn 390>370 385>345 every 0.55 long 0.42 rise 0.1 fall 0.2 times 3 stray 0.5 loud -14
        / room 0.1
        """);

    /// <summary>Running water with its bubbles.</summary>
    public AudioContainer River { get; } = shelf.Bed(24, """
        air 380>460>360>380 loud -1>0>-2>-1
        / air 1100 loud -13>-10>-14>-13
        / patter 700 loud -9
        / whistle 420>700 long 0.05 times 110 stray 6 loud -12
        / whistle 300>430 long 0.08 times 50 stray 4 loud -10
        """);

    public AudioContainer Rain { get; } = shelf.Bed(24, """
        air 1500 loud -6>-4>-7>-6
        / patter 2300 loud 0
        / patter 1300 loud -2
        / whistle 900>700 long 0.02 times 160 stray 7 loud -10
        """);
}
