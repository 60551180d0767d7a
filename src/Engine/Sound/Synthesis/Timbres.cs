/*
 * Builds one table of timbres when the class is first used and hands them out by name through
 * Find. Struck, held and animal sounds are bodies made of partials, written by hand or computed by
 * String and Reed, while noises are air. Find returns the same object for each lookup of a name,
 * so notes share it and nothing that belongs to a single note may be stored in a timbre.
 */
namespace Pallmere.Engine.Sound.Synthesis;

/// <summary>The instruments, by the names that lines and scores call them.</summary>
internal static class Timbres
{
    /// <summary>
    /// The three numbers of a partial are, in the order String fills them, its multiple of the
    /// pitch, its strength and its seconds; held sounds leave out the last. The near pairs of the
    /// pad beat slowly: at 200 Hz, 0.9985 and 1.0015 lie 0.6 Hz apart. For the guitar, String
    /// stretches the 20th partial to about 20.32 and shortens it from 1.5 to 0.29 seconds. Keys are
    /// case-sensitive, and a key written twice would silently replace the earlier entry.
    /// </summary>
    private static readonly Dictionary<string, Timbre> Named = new()
    {
        // Struck and plucked
        ["marimba"] = new Body(new(1, 1, 1.1f), new(3.93f, 0.4f, 0.3f), new(9.6f, 0.18f, 0.08f), new(14, 0.1f, 0.03f)),
        ["kalimba"] = new Body(
            new(1, 1, 1.5f), new(2, 0.25f, 1), new(3, 0.12f, 0.7f), new(5.4f, 0.3f, 0.16f), new(9, 0.12f, 0.07f), new(12.5f, 0.08f, 0.04f)),
        ["celesta"] = new Body(new(1, 1, 1.3f), new(2, 0.07f, 0.8f), new(4.1f, 0.12f, 0.25f)),
        ["bell"] = new Body(
            new(0.5f, 0.25f, 2.4f), new(1, 1, 2), new(2, 0.5f, 1.3f), new(2.5f, 0.3f, 0.8f), new(4, 0.25f, 0.4f), new(5.4f, 0.12f, 0.2f)),
        ["metal"] = new Body(new(1, 1, 0.3f), new(2.76f, 0.5f, 0.2f), new(5.4f, 0.25f, 0.1f)),
        ["wood"] = new Body(new(1, 1, 0.09f), new(2.57f, 0.4f, 0.05f), new(4.2f, 0.15f, 0.025f)),
        ["drum"] = new Body(new(1, 1, 0.12f), new(1.59f, 0.3f, 0.06f), new(2.3f, 0.12f, 0.03f)),
        ["guitar"] = new Body(String(20, pluckedAt: 0.17f, softness: 0.03f, seconds: 1.5f)) { Fall = 0.09f },
        ["harp"] = new Body(String(14, pluckedAt: 0.3f, softness: 0.1f, seconds: 1.8f)) { Fall = 0.3f },
        ["bass"] = new Body(String(10, pluckedAt: 0.25f, softness: 0.25f, seconds: 0.8f)) { Fall = 0.08f },

        // Held
        ["pad"] = new Body(new(0.9985f, 0.7f), new(1.0015f, 0.3f), new(1.998f, 0.14f), new(2.002f, 0.06f), new(3, 0.05f))
        {
            Rise = 0.7f, Fall = 0.9f,
        },
        ["whistle"] = new Body(new(1, 1), new(2, 0.06f)) { Rise = 0.012f, Fall = 0.03f },
        ["horn"] = new Body(Reed(10, 1.6f)) { Rise = 0.07f, Fall = 0.18f, Throat = [new(420, 380, 1)] },

        // Animals
        ["cow"] = new Body(Reed(24, 0.8f))
        {
            Rise = 0.15f, Fall = 0.25f, Roughness = 0.5f, Throat = [new(330, 110, 1), new(760, 160, 0.5f), new(2100, 300, 0.06f)],
        },
        ["sheep"] = new Body(Reed(12, 0.7f))
        {
            Rise = 0.04f, Fall = 0.12f, Roughness = 0.8f, Throat = [new(640, 150, 1), new(1500, 250, 0.5f), new(2500, 300, 0.12f)],
        },
        ["hen"] = new Body(Reed(9, 0.8f))
        {
            Rise = 0.012f, Fall = 0.03f, Roughness = 0.5f, Throat = [new(850, 220, 1), new(1700, 300, 0.3f)],
        },
        ["pig"] = new Body(Reed(30, 0.5f))
        {
            Rise = 0.02f, Fall = 0.06f, Roughness = 4, Throat = [new(420, 120, 1), new(1100, 220, 0.4f)],
        },
        ["duck"] = new Body(Reed(14, 0.3f))
        {
            Rise = 0.012f, Fall = 0.04f, Roughness = 0.6f, Throat = [new(950, 160, 1), new(1900, 300, 0.4f)],
        },

        // Noises
        ["air"] = new Air(0.8f) { Rise = 0.002f },
        ["breeze"] = new Air(1.4f),
        ["leaves"] = new Air(0.9f) { Grains = 260, Rise = 0.002f },
        ["patter"] = new Air(1.6f) { Grains = 90, Rise = 0.002f },
        ["shaker"] = new Air(1.1f) { Rise = 0.012f, Seconds = 0.09f },
        ["brush"] = new Air(0.7f) { Rise = 0.004f, Seconds = 0.22f },
    };

    /// <summary>
    /// An unknown name has to end in a FormatException, because Synthesiser.Checked catches only
    /// that type to put the sound's name before the message.
    /// </summary>
    public static Timbre Find(string name) =>
        Named.GetValueOrDefault(name)
        ?? throw new FormatException($"There is no instrument \"{name}\", only {string.Join(", ", Named.Keys)}.");

    /// <param name="pluckedAt">Where the string is plucked, as a share of its length. Tones that stand still there are missing.</param>
    /// <param name="softness">How much the finger dampens the higher tones.</param>
    private static Partial[] String(int count, float pluckedAt, float softness, float seconds) =>
        [.. Enumerable.Range(1, count).Select(n => new Partial(
            n * MathF.Sqrt(1 + 0.00008f * n * n),
            MathF.Sin(MathF.PI * n * pluckedAt) / n * MathF.Exp(-softness * (n - 1)),
            seconds / (1 + 0.22f * (n - 1))))];

    /// <summary>
    /// Partials lie at whole multiples, without the stretch of String, and fall off as a power of
    /// their number. With a steepness of 1.6 the second has a strength of 0.33 and the tenth 0.025;
    /// a smaller steepness keeps more of the high tones and sounds sharper.
    /// </summary>
    private static Partial[] Reed(int count, float steepness) =>
        [.. Enumerable.Range(1, count).Select(n => new Partial(n, MathF.Pow(n, -steepness)))];
}
