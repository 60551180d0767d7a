/*
 * Checks the sounds that Synthesiser makes from one-line descriptions, and the Tape and Loudness
 * types that hold and measure sound. The tests of pitch, timing, loudness and beds render a line
 * to a clip, turn it into 16-bit values with Samples, and judge these by counting waves or
 * comparing peaks found by Loudest. An effect is read as one sample per step of time, a bed as
 * left and right samples in turn.
 */
using Pallmere.Engine.Sound;
using Pallmere.Engine.Sound.Synthesis;

namespace Pallmere.Engine.Tests.Sound.Synthesis;

public sealed class SynthesiserTests
{
    private const int Rate = Synthesiser.Rate;

    [Theory]
    [InlineData("whistle A4 long 1", 440)]
    [InlineData("whistle 660 long 1", 660)]
    [InlineData("whistle C#3 long 1", 138.59f)]
    [InlineData("whistle Bb5>Bb4 long 1", 672)] // the mean of a glide through an octave
    public void A_line_sounds_at_the_pitch_it_names(string line, float hertz)
    {
        var samples = Samples(Synthesiser.Effect("Pitch", line, -20));
        // Each step from below zero to zero or above begins one wave, so over the single second of
        // "long 1" the count is the pitch in hertz. For the glide the mean is (932.3 - 466.2) / ln
        // 2, about 672.
        var rises = samples.Zip(samples.Skip(1), static (now, next) => now < 0 && next >= 0).Count(static rises => rises);
        Assert.InRange(rises, hertz * 0.98f, hertz * 1.02f);
    }

    [Fact]
    public void Notes_follow_each_other_at_the_distance_asked_for()
    {
        var clip = Synthesiser.Effect("Two", "wood C5 C5 every 0.5 at 0.25", -20);
        var samples = Samples(clip);
        // The notes start at 0.25 and 0.75 seconds, and this range stops just short of the first.
        // The equal peaks below show that the second note is struck as hard as the first.
        Assert.Equal(0, Loudest(samples, 0, 0.249f));
        Assert.Equal(Loudest(samples, 0.25f, 0.5f), Loudest(samples, 0.75f, clip.Length));
        Assert.InRange(clip.Length, 0.8f, 0.95f);
    }

    [Theory]
    [InlineData("drum C2")]
    [InlineData("air 400>3000 long 0.4 loud -20>0>-30")]
    [InlineData("celesta C6 E6 G6 every 0.1 / room 0.3")]
    public void Effects_are_equally_loud_and_end_in_silence(string line)
    {
        var samples = Samples(Synthesiser.Effect("Effect", line, -26));
        var tape = new Tape(samples.Length, 1, isLoop: false);
        tape.Add([.. samples.Select(static sample => sample / (float)short.MaxValue)], 0, 1);
        Assert.Equal(-26, Loudness.OfMoment(tape), 0.1f);
        Assert.InRange(samples[^1], -3, 3);
    }

    // The standard defines the reference tone: 997 Hz with full strength on both sides is 0 dB.
    [Fact]
    public void Loudness_is_measured_as_the_standard_says()
    {
        // The tape has one channel and must still measure 0 dB, so a single channel counts as if
        // both sides played it.
        var tape = new Tape(Rate * 2, 1, isLoop: false);
        tape.Add([.. Enumerable.Range(0, Rate * 2).Select(static i => MathF.Sin(MathF.Tau * 997 * i / Rate))], 0, 1);
        Assert.Equal(0, Loudness.OfMoment(tape), 0.1f);
        Assert.Equal(0, Loudness.OfWhole(tape), 0.1f);
    }

    [Fact]
    public void What_rings_on_after_the_end_of_a_loop_is_heard_at_its_beginning()
    {
        var tape = new Tape(100, 1, isLoop: true);
        // Places 98 and 99 take 1 and 2, then 3 and 4 wrap round to places 0 and 1.
        tape.Add([1, 2, 3, 4], 98, 1);
        Assert.Equal([3f, 4f, 0f], tape.Channels[0][..3]);
        Assert.Equal([0f, 1f, 2f], tape.Channels[0][^3..]);
    }

    [Theory]
    [InlineData("air 500")]
    [InlineData("air 500 / whistle A5 times 4 / room 0.2")]
    public void A_bed_has_no_seam_and_no_gap(string line)
    {
        var samples = Samples(Synthesiser.Bed("Bed", line, 4, -30));
        var left = samples.Where(static (_, i) => i % 2 == 0).ToArray();
        // Playing on from the last sample to the first may be no larger a step than the largest
        // one between neighbours inside the bed, or the seam would click.
        var largestStep = left.Zip(left.Skip(1), static (now, next) => Math.Abs(next - now)).Max();
        Assert.InRange(Math.Abs(left[0] - left[^1]), 0, largestStep);
        Assert.InRange(Loudest(left, 0, 0.1f) / (float)Loudest(left, 1, 1.1f), 0.3f, 3);
    }

    [Theory]
    [InlineData("flute C4", "Sound Wrong: There is no instrument \"flute\"")]
    [InlineData("marimba H4", "Sound Wrong: \"H4\" is no pitch.")]
    [InlineData("marimba C4 lout 3", "Sound Wrong: There is no option \"lout\".")]
    [InlineData("marimba", "Sound Wrong: There is nothing to play.")]
    public void A_wrong_line_says_what_is_wrong(string line, string message)
    {
        var fault = Assert.Throws<FormatException>(() => Synthesiser.Effect("Wrong", line, -20));
        Assert.StartsWith(message, fault.Message, StringComparison.Ordinal);
    }

    private static short[] Samples(AudioClip clip) => clip.Load().GetAwaiter().GetResult();

    /// <summary>
    /// Widens each sample before Math.Abs, which throws for the lowest short because its positive
    /// value does not fit.
    /// </summary>
    private static int Loudest(short[] samples, float from, float to) =>
        samples[(int)(from * Rate)..(int)(to * Rate)].Max(static sample => Math.Abs((int)sample));
}
