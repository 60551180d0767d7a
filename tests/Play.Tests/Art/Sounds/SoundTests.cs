/*
 * Follows the running game's sound sources from the opening music to an effect that a published
 * event sets off.
 */
namespace Pallmere.Play.Tests;

/// <summary>Tests the real program with a silent audio device that keeps the time.</summary>
public sealed class SoundTests
{
    [Fact]
    public void Music_plays_from_the_start_and_the_games_facts_are_heard()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.Until(() => Player.Sounding("Music") == "Morning");
            yield return player.Until(() => Player.Sounding("Ambient") == "Meadow");
            // Single also demands that no second music source is playing at this moment.
            var music = Player.SoundSources("Music").Single(static source => source.IsPlaying);
            // Waits until the source can be heard, as one that plays may still be silent.
            yield return player.Until(() => music.Volume > 0.1f);

            player.Services.MessageHub.Publish(new ZoneConstructionStartedEvent());
            yield return player.Until(() => Player.SoundSources("Effects").Any(static source => source.Clip?.Name == "BuildingPlaced1"));
            // The effect must end by itself and free its source.
            yield return player.Until(() => Player.Sounding("Effects") == null);
        }
    }
}
