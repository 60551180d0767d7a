/*
 * Checks which desktop notices appear while the game's window is minimised. Away minimises the
 * window and then moves time on, and Back restores it; the notices are read in between, since
 * returning clears them. The script lowers the merge energy by known amounts and looks just before
 * and just after the moment a notice is due.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class DesktopNoticeTests
{
    [Fact]
    public void With_the_window_minimised_the_desktop_tells_when_the_merge_energy_is_full()
    {
        using var notices = new ShownNotices();
        Player.Play(Script, new PlaySetup { AfterQuest = "OpenWindmill" });

        IEnumerator Script(Player player)
        {
            var returns = player.Listen<OpenedByDeviceNotificationEvent>();
            var energy = player.Zone.MergeTwoEnergyLogic;
            // The energy is not short at this point, so even ten hours away bring no notice.
            yield return Away(TimeSpan.FromHours(10));
            Assert.Empty(notices);
            yield return Back();

            // A player who only lacks a single point isn't called back within a quarter of an hour.
            player.Arrange(_ => energy.DeductEnergy(player.AmountOf(MergeTwoEnergy) - energy.GetCurrentMaxEnergy(Time.UtcNow) + 1));
            yield return Away(TimeSpan.FromMinutes(14));
            Assert.Empty(notices);
            yield return player.Skip(TimeSpan.FromMinutes(1));
            Assert.Equal(["⚡ The workbench is waiting!"], notices.ToList());
            yield return Back();
            Assert.Empty(notices);
            // The window has been restored twice by now, but only the return that followed a
            // notice is reported.
            Assert.Equal(nameof(DeviceNotificationId.MergeTwoEnergy), Assert.Single(returns).NotificationId);

            player.Arrange(_ => energy.DeductEnergy(30));
            // Ten seconds short of the time that 30 points need. At 120 seconds a point that would
            // be 3600 - 10 = 3590 seconds.
            yield return Away(TimeSpan.FromSeconds(30 * energy.GetEnergyFillDuration(Time.UtcNow) - 10));
            Assert.Empty(notices);
            yield return player.Skip(TimeSpan.FromDays(2));
            Assert.Equal(["⚡ The workbench is waiting!", "🧭 Overdue: one clerk"], notices.ToList());

            IEnumerator Away(TimeSpan time)
            {
                player.Robot.Minimize();
                yield return player.Wait(0.2f);
                yield return player.Skip(time);
            }

            IEnumerator Back()
            {
                player.Robot.Restore();
                yield return player.Wait(0.2f);
            }
        }
    }
}
