using Modules.ZoneSimulation.Events;
using Pallmere.Desktop;
using Pallmere.Engine.Sound;

namespace Pallmere.Game.Tests.Startup;

/// <summary>The real program with the silent device that keeps the time.</summary>
public sealed class SoundTests
{
    [Fact]
    public void Music_plays_from_the_start_and_the_games_facts_are_heard()
    {
        Assert.Equal(0, Robot.Play(Program.Main, Script));

        static IEnumerator Script(Robot robot)
        {
            yield return robot.Until(() => Playing("Music").Any());
            var music = Playing("Music").Single();
            yield return robot.Until(() => music.Volume == 1);
            Assert.Equal("Morning", music.Clip!.Name);

            var game = LoadedScenes.FindAll<CompositionRoot>().Single();
            game.MainInstaller.MessageHub.Publish(new ZoneConstructionStartedEvent());
            yield return robot.Until(() => Playing("Effects").Any());
            Assert.Equal("BuildingPlaced1", Playing("Effects").Single().Clip!.Name);
            yield return robot.Until(() => !Playing("Effects").Any());
        }
    }

    private static IEnumerable<AudioSource> Playing(string group) =>
        LoadedScenes.FindAll<AudioSource>().Where(source => source.IsPlaying && source.Group?.Name == group);
}
