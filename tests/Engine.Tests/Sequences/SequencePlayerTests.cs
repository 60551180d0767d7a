/*
 * Checks when a sequence player enters, leaves and destroys its clips, both when stepped by hand
 * and when driven by frames. Player puts the given clips on a single track, and Clip wraps a Line,
 * which creates a Speaker for the player. The Speaker writes the calls it receives to the shared
 * _story, so the order of that list is what the tests compare.
 */
using Pallmere.Engine.Sequences;
using Pallmere.Engine.Tests.Scenes;

namespace Pallmere.Engine.Tests.Sequences;

public class SequencePlayerTests : Stage
{
    private readonly List<string> _story = [];

    [Fact]
    public void Stepped_by_hand_clips_end_before_the_next_begin_and_a_rewind_enters_them_again()
    {
        // The clips are handed over out of order, so the player has to go by their start times.
        var player = Player(TimeUpdateMode.Manual, Clip("b", 2, 1), Clip("a", 0, 2));
        // The value bound to the track reaches ProcessClipFrame as trackData, which turns "a" into
        // "a!". Without a binding it is null and adds nothing to the name.
        player.Bindings[player.Sequence.Tracks[0]] = "!";
        player.Play();
        // In manual mode a passing frame must not move the player, even after Play.
        PassFrame();
        Assert.Empty(_story);

        // Clip a covers 0 up to but not including 2. At 2 it is paused before b speaks, and going
        // back to 0 pauses b before a speaks again. Destroying the player pauses the running a
        // first and then ends both.
        foreach (var time in new[] { 0, 1, 2, 0 })
        {
            player.Time = time;
            player.Evaluate();
        }

        player.SceneObject.DestroyNow();
        Assert.Equal(["a!", "a!", "a paused", "b!", "b paused", "a!", "a paused", "b gone", "a gone"], _story);
    }

    [Fact]
    public void Played_in_time_it_misses_no_short_clip_and_stops_at_its_end()
    {
        // A clip of a hundredth of a second can begin and end between two frames, and it must
        // still be processed once.
        var player = Player(TimeUpdateMode.GameTime, Clip("blink", 0.04, 0.01));
        player.Stopped += () => _story.Add("stopped");

        player.Play();
        for (var i = 0; i < 6; i++)
            PassFrame();

        // The clips are destroyed before Stopped is raised.
        Assert.Equal(["blink", "blink paused", "blink gone", "stopped"], _story);
    }

    private static SequencePlayer Player(TimeUpdateMode mode, params SequenceClip[] clips) =>
        new SceneObject().Add(new SequencePlayer { UpdateMode = mode, Sequence = new() { Tracks = [new() { Clips = clips }] } });

    private SequenceClip Clip(string name, double start, double duration) => new(start, duration, new Line(name, _story));

    private sealed class Line(string name, List<string> story) : ClipAsset
    {
        public override ClipBehaviour CreateClipBehaviour(SequencePlayer player) => new Speaker(name, story);
    }

    private sealed class Speaker(string name, List<string> story) : ClipBehaviour
    {
        public override void ProcessClipFrame(object? trackData) => story.Add(name + trackData);

        public override void OnClipPaused() => story.Add(name + " paused");

        public override void OnClipDestroyed() => story.Add(name + " gone");
    }
}
