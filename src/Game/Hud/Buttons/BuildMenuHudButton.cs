namespace Pallmere.Game.Hud;

/// <summary>Opens the build menu. The badge appears while the menu offers something that the player hasn't looked at.</summary>
public sealed class BuildMenuHudButton : AbstractNewBadgeHudButton
{
    protected override void UpdateBadges(float delta) => NewBadge.Show(
        InfoService.Player is { } player && new BuildMenuOrder(InfoService).FindNews(player.NewUnlocks.GetUnseenItems()).Count > 0);
}
