namespace Pallmere.Game.Hud;

/// <summary>Opens the sticker album. The badge appears while the reward for a sticker can be claimed.</summary>
public sealed class HudCollectionsButtonView : HudCardCollectionButtonView
{
    protected override bool HasReward => InfoService.Player.MergeTwoCollectionsInfo.HasUncollectedRewards();
}
