namespace Pallmere.Play.Tests;

/// <summary>The story, chapter by chapter, through the screens. The first quests are the tutorial's, which has a play of its own.</summary>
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
}
