using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

/// <summary>Plays the story with the mouse, chapter by chapter. The tutorial with the first quests has its own test.</summary>
[LongPlays]
public sealed class StoryByHandTests
{
    [Theory]
    [InlineData("Home/OpenWindmill", "Home/MendWindmill", 1)]
    [InlineData("Home/MendWindmill", "Home/MendWaterwheel", 2)]
    [InlineData("Home/MendWaterwheel", "Home/MendOven", 3)]
    [InlineData("Home/MendOven", "Home/MendLoft", 4)]
    [InlineData("Home/MendLoft", "Home/Feast", 5)]
    public void A_chapter_is_played_with_the_mouse_in_an_order_of_the_player_s_own(string from, string to, int whim) =>
        Player.Play(player => new Hands(player, whim).PlayThrough(to), new PlaySetup { AfterQuest = from });

    /// <summary>Plays a save of the first version to the end. The last film comes after the last quest.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_story_is_played_to_its_last_word_in_one_go_and_with_a_break_after_each_quest(bool hasBreaks)
    {
        Player.Play(Script, new PlaySetup { OldSave = "chapter5-camp-stove", WaitsForGame = false, Date = new(2026, 12, 24, 9, 0, 0, DateTimeKind.Utc) });

        IEnumerator Script(Player player)
        {
            yield return player.Until(() => player.IsInActiveZone);
            var hands = new Hands(player, whim: 0);
            List<EntityId> story = [];
            player.Quests.GetQuestDependenciesOfQuest(DesignIds.Of("Home/Feast"), story);
            foreach (var quest in story.Where(_ => hasBreaks).Where(quest => !player.Quests.IsQuestHidden(quest)))
            {
                if (player.Quests.IsQuestCompleted(quest))
                    continue;
                yield return hands.PlayThrough(quest);
                yield return player.TravelByMap(
                    player.CurrentStage == EntityIdConstants.HomeStage ? EntityIdConstants.StageC1S4 : EntityIdConstants.HomeStage);
                yield return player.Restart(TimeSpan.FromHours(1));
                yield return player.Until(() => player.IsInActiveZone);
            }

            yield return hands.PlayThrough(DesignIds.Of("Home/Feast"));
            yield return player.UntilMainHud();
            yield return player.Picture($"last-word-{hasBreaks}");
            Assert.Equal(Sun, player.Services.WeatherEffectsService.GetActiveWeatherCondition());
            Assert.False(player.Services.CinematicService.HasPendingCinematic());
        }
    }
}
