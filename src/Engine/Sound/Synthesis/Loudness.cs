namespace Pallmere.Engine.Sound.Synthesis;

/// <summary>
/// Measures how loud a sound seems, in decibels. Low tones count less than high ones, and a click less than a tone (ITU-R BS.1770).
/// </summary>
internal static class Loudness
{
    private const int Window = Synthesiser.Rate * 4 / 10;

    /// <summary>The loudness of the loudest 0.4 seconds.</summary>
    public static float OfMoment(Tape tape) => ToDecibels(Windows(tape).Max());

    /// <summary>The loudness of the whole sound without its silent parts.</summary>
    public static float OfWhole(Tape tape)
    {
        var windows = Windows(tape)[..^4];
        var average = windows.Average();
        return ToDecibels(windows.Where(power => power > average / 10).Average());
    }

    private static float ToDecibels(float power) => 10 * MathF.Log10(power + 1e-12f) - 0.691f;

    private static float[] Windows(Tape tape)
    {
        var quarters = new float[tape.Count * 4 / Window + 4];
        foreach (var channel in tape.Channels)
        {
            // A sound with one channel reaches both ears.
            var weight = 2f / tape.Channels.Length / Window;
            var shelf = Biquad.HighShelf(1500, 4, 0.7072f);
            var pass = Biquad.HighPass(38, 0.5f);
            for (var i = 0; i < channel.Length; i++)
            {
                var sample = pass.Next(shelf.Next(channel[i]));
                quarters[i * 4 / Window] += sample * sample * weight;
            }
        }

        return [.. Enumerable.Range(0, quarters.Length - 3).Select(i => quarters[i] + quarters[i + 1] + quarters[i + 2] + quarters[i + 3])];
    }

    private struct Biquad(float b0, float b1, float b2, float a0, float a1, float a2)
    {
        private float _first;
        private float _second;

        public static Biquad HighPass(float hertz, float quality)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * hertz / Synthesiser.Rate);
            var alpha = sin / (2 * quality);
            return new Biquad((1 + cos) / 2, -1 - cos, (1 + cos) / 2, 1 + alpha, -2 * cos, 1 - alpha);
        }

        public static Biquad HighShelf(float hertz, float decibels, float quality)
        {
            var (sin, cos) = MathF.SinCos(MathF.Tau * hertz / Synthesiser.Rate);
            var a = MathF.Pow(10, decibels / 40);
            var slope = MathF.Sqrt(a) * sin / quality;
            return new Biquad(
                a * (a + 1 + (a - 1) * cos + slope), -2 * a * (a - 1 + (a + 1) * cos), a * (a + 1 + (a - 1) * cos - slope),
                a + 1 - (a - 1) * cos + slope, 2 * (a - 1 - (a + 1) * cos), a + 1 - (a - 1) * cos - slope);
        }

        public float Next(float sample)
        {
            var result = (b0 * sample + _first) / a0;
            _first = b1 * sample - a1 * result + _second;
            _second = b2 * sample - a2 * result;
            return result;
        }
    }
}
