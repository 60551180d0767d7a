/*
 * Checks the mixer by reading the samples it produces. The tests start sounds on _source and call
 * Mix, which moves playback on by one small block, or SoundMixer.Pass, which lets time go by
 * without output. Clips made by Ones hold the constant 1, so a sample shows the loudness directly.
 * Changes of loudness are spread over a block, which is why several tests mix one block before
 * they measure the next. The last test leaves the mixing to an opened device.
 */
using Pallmere.Engine.Sound;
using Pallmere.Engine.Tests.Scenes;

namespace Pallmere.Engine.Tests.Sound;

public sealed class SoundTests : Stage
{
    /// <summary>
    /// At this low rate a sample lasts one millisecond, so a block of Mix covers 16 ms.
    /// </summary>
    private const int Rate = 1000;

    private static AudioClip Ones(int count) => new("Ones", Enumerable.Repeat(1f, count).ToArray(), Rate);

    private readonly AudioSource _source = new SceneObject("Source").Add<AudioSource>();

    // The sounds of the previous test may still be fading out.
    public SoundTests() => SoundMixer.Clear();

    /// <summary>
    /// Ten samples at double pitch last 5. At half pitch they last 20, of which 16 fit into the
    /// first block and 4 into the second. A delay of 12 ms leaves room for 4 in the first block and
    /// 6 in the second.
    /// </summary>
    [Theory]
    [InlineData(1f, false, 0f, new[] { 10, 0 })]
    [InlineData(2f, false, 0f, new[] { 5, 0 })]
    [InlineData(0.5f, false, 0f, new[] { 16, 4 })]
    [InlineData(1f, true, 0f, new[] { 15, 16 })] // a loop swells from silence
    [InlineData(1f, false, 0.012f, new[] { 4, 6 })]
    public void A_clip_sounds_as_long_as_pitch_loop_and_delay_say(float pitch, bool loop, float delay, int[] sounding)
    {
        _source.Clip = Ones(10);
        _source.Pitch = pitch;
        _source.Loop = loop;
        _source.Play(delay);
        Assert.True(_source.IsPlaying);
        // Left and right both hold a value for each moment, hence the division by two.
        Assert.Equal(sounding[0], Mix().Count(value => value > 0) / 2);
        Assert.Equal(sounding[1], Mix().Count(value => value > 0) / 2);
        Assert.Equal(loop, _source.IsPlaying);
    }

    [Fact]
    public void Faders_multiply_and_minus_eighty_is_silence()
    {
        // About -6.02 decibels halve the sound. With the source's volume and that of the shot this
        // makes 0.5 * 0.5 * 0.5 = 0.125.
        var master = new AudioGroup("Master") { Loudness = -6.0206f };
        _source.Group = new AudioGroup("Effects", master);
        _source.Volume = 0.5f;
        _source.PlayOneShot(Ones(100), 0.5f);
        Assert.Equal(0.125f, Mix()[^1], 1e-4f);
        master.Loudness = AudioGroup.Silence;
        // The change of loudness is still under way in this block.
        Mix();
        Assert.Equal(0, Mix()[^1]);
    }

    [Fact]
    public void A_paused_song_is_silent_and_goes_on_where_it_was()
    {
        // The samples rise steadily, so their value tells the position in the song.
        _source.Clip = new AudioClip("Rising", [.. Enumerable.Range(0, 100).Select(static i => i / 200f)], Rate);
        _source.Play();
        Mix();
        _source.IsPaused = true;
        // The first block after pausing still fades out. Its peak marks where the song was left.
        var last = Mix().Max();
        Assert.Equal(0, Mix().Max());
        // Ten seconds are far longer than the song's tenth of a second, so it would be over if
        // time counted while it is paused.
        SoundMixer.Pass(10);
        Assert.True(_source.IsPlaying);
        _source.IsPaused = false;
        Mix();
        // Resumed in place, the song can be at sample 48 at most after three blocks, which is
        // 0.24.
        Assert.InRange(Mix()[0], last, 0.3f);
    }

    [Fact]
    public void A_new_clip_replaces_the_old_one_while_one_shots_add_up()
    {
        _source.Clip = Ones(1000);
        _source.Volume = 0.25f;
        _source.Play();
        _source.PlayOneShot(Ones(1000));
        // Replaces the song but not the one-shot, so two sounds of 0.25 remain and not three.
        _source.Play();
        Mix();
        Assert.Equal(0.5f, Mix()[^1]);
        // Switching the object off silences its one-shots too.
        _source.SceneObject.ActiveSelf = false;
        Mix();
        Assert.Equal(0, Mix()[^1]);
    }

    [Fact]
    public void A_sound_that_is_asked_for_several_times_at_once_is_no_louder()
    {
        var harvest = Ones(1000);
        _source.Volume = 0.25f;
        for (var plot = 0; plot < 3; plot++)
            _source.PlayOneShot(harvest);
        // Three equal requests within one frame sound like one, 0.25 instead of 0.75.
        Assert.Equal(0.25f, Mix()[^1]);
        // Moves time on by a tenth of a second, after which the same clip counts as a new sound
        // and adds to the first.
        Time.FixedDelta = 0.1f;
        PassFrame();
        _source.PlayOneShot(harvest);
        Mix();
        Assert.Equal(0.5f, Mix()[^1]);
    }

    [Fact]
    public void A_sound_with_a_reach_fades_with_distance_and_leans_to_its_side()
    {
        new SceneObject("Ears").Add<AudioListener>();
        // Halfway to the reach of 10, so half the loudness is left. The source is to the
        // listener's right, and samples alternate left and right, so the last but one is silent.
        _source.Transform.Position = new Vector3(5, 0, 0);
        _source.Reach = 10;
        _source.PlayOneShot(Ones(100));
        var block = Mix();
        Assert.Equal(0, block[^2], 1e-4f);
        Assert.Equal(0.5f, block[^1], 1e-4f);
    }

    [Fact]
    public void Many_sounds_at_once_stay_below_full_strength()
    {
        for (var i = 0; i < 3; i++)
            _source.PlayOneShot(Ones(100), 0.5f);
        // The plain sum would be 1.5. The result has to be held below 1 without becoming much
        // quieter.
        Assert.InRange(Mix()[^1], 0.95f, 1);
    }

    [Fact]
    public async Task A_clip_that_is_still_computed_falls_in_from_its_beginning()
    {
        using var isAsked = new ManualResetEventSlim();
        // Render blocks until the event is set, so the first block is certain to be mixed before
        // the clip is ready.
        _source.Clip = new AudioClip("Late", 10, Render, Rate, channels: 1);
        _source.Play();
        Assert.Equal(0, Mix().Count(value => value > 0));
        Assert.True(_source.IsPlaying);

        isAsked.Set();
        await _source.Clip.Load().WaitAsync(TestContext.Current.CancellationToken);
        // The whole clip is heard, so the time spent waiting hasn't used up its beginning.
        Assert.Equal(10, Mix().Count(value => value > 0) / 2);
        Assert.False(_source.IsPlaying);

        short[] Render()
        {
            isAsked.Wait();
            return [.. Enumerable.Repeat(short.MaxValue, 10)];
        }
    }

    [Theory]
    [InlineData(1, 0, 10)]
    [InlineData(2, 0, 5)]
    [InlineData(1, 0.3f, 13)]
    public void Unheard_a_clip_takes_its_time_and_is_never_computed(float pitch, float delay, int steps)
    {
        // The clip lasts 950 samples or 0.95 s, which takes 10 steps of a tenth. Double pitch
        // needs 0.475 s and so 5 steps, and a delay of 0.3 s makes 1.25 s and so 13.
        _source.Clip = new AudioClip("Unheard", Rate * 19 / 20, static () => throw new InvalidOperationException(), Rate, channels: 1);
        _source.Pitch = pitch;
        _source.Play(delay);
        var taken = 0;
        // The limit of 100 ends the loop if the clip never does.
        for (; _source.IsPlaying && taken < 100; taken++)
            SoundMixer.Pass(0.1);

        Assert.Equal(steps, taken);
        // Computing the clip would throw in the background and be logged, so background work has
        // to finish before the log is judged.
        Assert.True(SpinWait.SpinUntil(static () => !BackgroundWork.IsBusy, TimeSpan.FromMinutes(1)));
        Assert.Empty(Logged);
    }

    [Fact]
    public void A_device_plays_sounds_to_their_end_by_itself()
    {
        // SDL's dummy driver needs no sound hardware. The hint has to be set before the device is
        // opened.
        SDL.SDL3.SDL_SetHint(SDL.SDL3.SDL_HINT_AUDIO_DRIVER, "dummy"u8);
        Time.FixedDelta = null;
        SoundOutput.Open();
        try
        {
            Assert.Empty(Logged);
            _source.Clip = Ones(10);
            _source.Play();
            // Nothing here calls Mix, so only the device's own requests can bring the clip to its
            // end.
            Assert.True(SpinWait.SpinUntil(() => !_source.IsPlaying, TimeSpan.FromMinutes(1)));
        }
        finally
        {
            SoundOutput.Close();
            Window.Close();
        }
    }

    /// <summary>
    /// Produces the next 16 moments as interleaved left and right samples. Playback goes on from
    /// call to call, so calling it without using the result skips a block.
    /// </summary>
    private static float[] Mix()
    {
        var block = new float[32];
        SoundMixer.Mix(block, Rate);
        return block;
    }
}
