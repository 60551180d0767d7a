using Pallmere.Design;

namespace Pallmere.Play.Tests;

/// <summary>Tests that those who have borrowed something are there when it is found, and tell why beside it.</summary>
public sealed class BorrowerTests
{
    [Theory]
    [InlineData("HazelGap", "Fox", "Nursery", "Anton")]
    [InlineData("Chalkstep", "Clay", "Garden", "Nesta")]
    [InlineData("ReedlightFen", "Salvage", "Sluice", "Ilo")]
    [InlineData("BellwetherTop", "Bridge", "Tent", "Bea")]
    public void A_borrower_comes_to_what_the_player_has_found(string stage, string before, string search, string borrower)
    {
        Player.Play(Script, new PlaySetup { AfterQuest = $"{stage}/{before}" });

        IEnumerator Script(Player player)
        {
            yield return player.Settle();
            var (site, quest) = (IdOf("Site"), IdOf(search));
            player.Arrange(game =>
            {
                foreach (var goal in game.Quests.GetAllConditionsOfQuest(quest, sorted: true).SkipLast(1))
                    game.Quests.CheatCompleteQuestCondition(quest, goal);
                var lookout = game.GameDesign.Markers.Get(IdOf("Lookout"));
                Unveil(game, game.UnveilLogic.GetUnveilGroup(player.CurrentStage, new Cell(lookout.X, lookout.Y)));
                Unveil(game, game.UnveilLogic.GetUnveilGroupFromEntity(site));
            });
            yield return player.Until(player.Services.CinematicService.IsCinematicPlaying);
            yield return player.Wait(4);
            yield return player.Picture($"found-{stage}");
            AssertIsBeside(edge: 1);
            yield return player.UntilOpen<DialogScreenView>();
            yield return player.Wait(1);
            yield return player.Click<DialogScreenView>("SkipButton");
            yield return player.Wait(1);
            yield return player.Picture($"confession-{stage}");
            // The chat covers the right half of the picture.
            AssertIsBeside(edge: 0.54f);

            void AssertIsBeside(float edge)
            {
                var place = player.ObjectOf(IdOf(borrower)).Transform.Position;
                Assert.InRange(Vector3.Distance(player.ObjectOf(site).Transform.Position, place), 0, 6);
                Assert.InRange(player.PlaceOf(place).X / Window.Size.X, 0, edge);
            }
        }

        EntityId IdOf(string placed) => DesignIds.Of($"{stage}/{placed}");

        static void Unveil(IZoneLocator game, UnveilGroupId area) =>
            game.UnveilLogic.UnveilGroupCascading(area, game.GetCurrentActionExecutionTime());
    }
}
