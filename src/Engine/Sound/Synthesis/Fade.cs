namespace Pallmere.Engine.Sound.Synthesis;

internal static class Fade
{
    /// <summary>A sound that begins or ends faster than this clicks.</summary>
    public const float Shortest = 0.01f;

    /// <summary>Fades a sound in and out along sines, so that two sounds that fade into each other stay equally loud.</summary>
    public static void Ends(Span<float> sound, float rise, float fall)
    {
        var rising = (int)(rise * Synthesiser.Rate);
        var falling = (int)(fall * Synthesiser.Rate);
        for (var i = 0; i < Math.Min(rising, sound.Length); i++)
            sound[i] *= MathF.Sin(MathF.PI / 2 * i / rising);
        for (var i = 0; i < Math.Min(falling, sound.Length); i++)
            sound[^(i + 1)] *= MathF.Sin(MathF.PI / 2 * i / falling);
    }
}
