namespace Pallmere.Game.Hud;

/// <summary>Opens the settings. Its badge also appears for rewards for invited friends.</summary>
public sealed class SettingsHudButton : SupportToolNotificationBadge
{
    protected override bool IsBadgeDue() => base.IsBadgeDue()
        || InfoService.Player.FriendReferralInfo is var referral && referral.IsFeatureFlagEnabled()
            && referral.GetUnclaimedRewardMilestones().Count > 0;

    protected override void OnSupportToolUpdate(SupportToolMessageBadgeChangedEvent change) => UpdateBadge();
}
