namespace Pallmere.Play.Tests;

public sealed class InterruptionServiceTests
{
    [Fact]
    public void Who_looks_around_as_the_fog_rolls_back_keeps_hold_of_the_farm()
    {
        Player.Play(Script);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilMainHud();
            player.Publish(new Modules.ZoneSimulation.Events.UnveilGroupDiscoveredEvent(player.CurrentStage, []));
            var seen = player.Listen<NewsSeenEvent>();
            var from = new Vector2(900, 600);
            player.Robot.Move(from.X, from.Y);
            player.Robot.Press(from.X, from.Y);
            for (var step = 0; step < 40; step++)
            {
                player.Robot.Move(from.X - step * 10, from.Y);
                yield return player.Wait(0.1f);
            }

            var place = player.PlaceOf(player.FarmerPlace).X;
            player.Robot.Move(from.X - 450, from.Y);
            yield return player.Wait(0.2f);
            Assert.True(player.PlaceOf(player.FarmerPlace).X < place - 30);
            Assert.Empty(seen);
            player.Robot.Release(from.X - 450, from.Y);
            yield return player.Until(() => seen.Count == 1, seconds: 1);
        }
    }
}
