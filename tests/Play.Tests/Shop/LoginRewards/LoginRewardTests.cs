using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class LoginRewardTests
{
    [Fact]
    public void A_week_gives_one_gift_a_day_a_milestone_and_a_large_one_on_the_last() => Player.Play(Week, new PlaySetup { Level = 4 });

    [Fact]
    public void The_button_waits_for_its_level() => Player.Play(Wait, new PlaySetup { Level = 3 });

    [Fact]
    public void What_a_gift_earns_in_the_daily_challenge_is_said_when_the_calendar_is_closed()
    {
        Player.Play(Script, new PlaySetup { AfterQuest = "MendWindmill", Level = 12 });

        static IEnumerator Script(Player player)
        {
            yield return player.UntilMainHud();
            yield return Open(player);
            var energy = player.AmountOf(Energy);
            var notices = player.Listen<ShowNotificationTextEvent>();
            yield return player.Click(player.Screen<LoginRewardMainView>().Entries[0].ClaimButton);
            yield return player.Wait(0.5f);
            yield return player.Picture("login-challenge");
            Assert.Equal(energy + 10, player.AmountOf(Energy));
            Assert.Empty(notices);
            yield return player.Escape();
            yield return player.UntilMainHud();
            Assert.Equal(["Daily challenge: +10 Energy"], notices.Select(notice => notice.Text));
        }
    }

    private static IEnumerator Wait(Player player)
    {
        yield return player.UntilOpen<LoginRewardHUDView>();
        Assert.False(player.Screen<LoginRewardHUDView>().Root.ActiveSelf);
    }

    private static IEnumerator Week(Player player)
    {
        yield return player.UntilMainHud();
        var button = player.Screen<LoginRewardHUDView>();
        var coins = player.AmountOf(SoftCurrency);
        Assert.True(button.BadgeReward.IsRunning);
        yield return player.Picture("login-button");
        yield return Open(player);
        var calendar = player.Screen<LoginRewardMainView>();
        yield return player.Click(calendar.Entries[0].ClaimButton);
        yield return player.Wait(0.5f);
        Assert.Equal(coins + 60, player.AmountOf(SoftCurrency));
        Assert.DoesNotContain(calendar.Entries, day => day.ClaimButton.IsRunning);
        Assert.True(calendar.TimerContainer.ActiveSelf);
        yield return player.Escape();
        yield return player.UntilMainHud();
        Assert.False(button.BadgeReward.IsRunning);

        yield return Open(player);
        for (var day = 1; day < 6; day++)
        {
            yield return player.Skip(TimeSpan.FromDays(1));
            if (day == 3)
                yield return player.Picture("login-calendar");
            yield return player.Click(calendar.Entries[day].ClaimButton);
        }

        var gifts = calendar.Milestones.Items.SpawnedItems.Cast<LoginRewardMilestoneItemView>().ToList();
        Assert.Equal([true, false, false, false], gifts.Select(gift => gift.ClaimButton.IsRunning));
        var hourglasses = player.AmountOf(Hourglass);
        yield return player.Click(gifts[0].ClaimButton);
        Assert.Equal((hourglasses + 1, true), (player.AmountOf(Hourglass), gifts[0].DoneTick.ActiveSelf));
        player.Robot.Move(0, 0);
        yield return player.Wait(0.5f);
        yield return player.Escape();

        yield return player.Skip(TimeSpan.FromDays(1));
        Assert.Equal((false, true), (button.BadgeTime.ActiveSelf, button.BadgeReward.IsRunning));
        yield return Open(player);
        yield return player.Picture("login-last-day");
        var diamonds = player.AmountOf(HardCurrency);
        var energy = player.AmountOf(Energy);
        yield return player.Click(calendar.Entries[6].ClaimButton);
        Assert.Equal((diamonds, energy + 100), (player.AmountOf(HardCurrency), player.AmountOf(Energy)));
        yield return player.Picture("login-week-done");
    }

    private static IEnumerator Open(Player player)
    {
        yield return player.ClickHud(nameof(LoginRewardHUDView));
        yield return player.UntilOpen<LoginRewardMainView>();
        yield return player.Wait(0.6f);
    }
}
