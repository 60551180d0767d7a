namespace Pallmere.Game.Hud;

/// <summary>Leads to the sticker album, with a badge while a sticker's reward waits there.</summary>
public sealed class HudCollectionsButtonView : HudCardCollectionButtonView
{
    protected override bool HasReward => InfoService.Player.MergeTwoCollectionsInfo.HasUncollectedRewards();
}
