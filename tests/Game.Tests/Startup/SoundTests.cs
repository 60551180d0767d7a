/*
 * Plays the real program and follows its audio sources from a robot script. The script waits for
 * the morning music to start and grow audible, then publishes a construction event and waits for
 * its sound effect to appear and end. The two helpers look the sources up again on every call, so
 * each wait sees the current state.
 */
using Modules.ZoneSimulation.Events;
using Pallmere.Desktop;
using Pallmere.Engine.Sound;

namespace Pallmere.Game.Tests;

/// <summary>The real program with the silent device that keeps the time.</summary>
public sealed class SoundTests
{
    [Fact]
    public void Music_plays_from_the_start_and_the_games_facts_are_heard()
    {
        Assert.Equal(0, Robot.Play(Program.Main, Script));

        static IEnumerator Script(Robot robot)
        {
            Frame.IsDrawing = false;
            yield return robot.Until(() => Playing("Music") == "Morning");
            // Single also demands that exactly one music source is playing at this moment.
            var music = Sources("Music").Single(static source => source.IsPlaying);
            // A playing source may still be silent, so the volume is awaited separately.
            yield return robot.Until(() => music.Volume > 0.1f);

            // A busy machine may play the whole sound within one frame.
            var game = LoadedScenes.FindAll<CompositionRoot>().Single();
            game.MainInstaller.MessageHub.Publish(new ZoneConstructionStartedEvent());
            yield return robot.Until(() => Sources("Effects").Any(static source => source.Clip?.Name == "BuildingPlaced1"));
            yield return robot.Until(() => Playing("Effects") == null);
        }
    }

    /// <summary>
    /// Null means that no source of the group is playing, or that the playing one has no clip.
    /// </summary>
    private static string? Playing(string group) => Sources(group).FirstOrDefault(static source => source.IsPlaying)?.Clip?.Name;

    private static IEnumerable<AudioSource> Sources(string group) =>
        LoadedScenes.FindAll<AudioSource>().Where(source => source.Group?.Name == group);
}
