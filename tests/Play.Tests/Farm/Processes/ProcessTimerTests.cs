namespace Pallmere.Play.Tests;

public class ProcessTimerTests
{
    [Fact]
    public void A_timer_tells_its_end_once_also_when_a_listener_starts_it_again_or_the_game_was_closed_in_between()
    {
        Player.Play(Script, new PlaySetup { NewGame = game => game.Player.SoftCurrency = 10 });

        static IEnumerator Script(Player player)
        {
            var plot = player.EntitiesOf(ZoneArchetype.FarmPlotType)[0];
            var grown = new List<bool>();
            var finished = 0;
            Sow(TimeSpan.FromMinutes(5));
            yield return player.Restart(TimeSpan.FromMinutes(1));

            player.Services.MessageHub.Subscribe<ZoneProcessFinishedEvent>(message => finished += message.ProcessId == Process() ? 1 : 0);
            player.Services.MessageHub.Subscribe<FarmCropGrownEvent>(message =>
            {
                if (message.EntityId != plot)
                    return;
                grown.Add(message.WasSkipped);
                if (grown.Count < 3)
                    player.Arrange(game => game.ProcessLogic.Start(Process(), Now(), TimeSpan.FromMinutes(5)));
            });
            yield return player.Skip(TimeSpan.FromMinutes(3));
            Assert.Empty(grown);
            yield return player.Skip(TimeSpan.FromMinutes(2));
            yield return player.Skip(TimeSpan.FromMinutes(5));
            Assert.Equal([false, false], grown);

            player.Publish(new ZoneProcessSkippedEvent(Process()));
            yield return player.Skip(TimeSpan.FromMinutes(10));
            Assert.Equal([false, false, true], grown);
            Assert.Equal(2, finished);

            DateTime Now() => player.Services.TimeService.GetDateTimeNow();

            ProcessId Process() => player.Services.ZoneInfoService.Stage.Process.GetProcessId(plot);

            void Sow(TimeSpan duration)
            {
                if (player.Services.ZoneInfoService.Stage.Collect.IsCollectable(plot, Now(), false))
                    player.Publish(new ZoneCollectAction { Id = plot, ZoneType = player.TypeOf(plot) });
                player.Publish(new ZoneFarmPlotSeedAction { Id = plot, Recipe = Key.Wheat });
                player.Arrange(game => game.ProcessLogic.Start(Process(), Now(), duration));
            }
        }
    }
}
