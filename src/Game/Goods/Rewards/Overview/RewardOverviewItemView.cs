/*
 * Fills the card of one waiting reward and connects its button to the caller's action. Init sets
 * every changing part anew, so a card can be filled again for another reward. Highlight has to
 * come after it, because Init hides the arrow.
 */
namespace Pallmere.Game.Goods;

/// <summary>The card of a reward that is waiting.</summary>
public sealed class RewardOverviewItemView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IPallmereTooltipService TooltipService = null!;

    [UiRef] public Button AcceptButton = null!;
    [UiRef] public LocalizedMeshText AcceptButtonText = null!;
    [UiRef] public SceneObject NewBadge = null!;
    [UiRef] public LocalizedMeshText NameText = null!;
    [UiRef] public SceneObject InfoText = null!;
    [UiRef] public Label AmountText = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public TooltipSource TooltipSource = null!;
    [UiRef] public SceneObject GuidanceHighlightArrow = null!;
    [UiRef] public SceneObject ProductionIconGroup = null!;
    [UiRef] public ZoneTypeImage ProductionIcon = null!;

    /// <summary>The icon for a reward that consists of several goods.</summary>
    public Key MultiProductionIconType;

    public enum CardType
    {
        Accept = 0,
        Place = 1,

        /// <summary>The reward has to be placed, but the player isn't at home.</summary>
        Blocked = 2,
    }

    public void Init(RewardOverviewScreenView.RewardItemViewData item, CardType cardType, Action onClick)
    {
        Icon.ZoneType = item.ZoneType;
        NameText.Key = UiLoca.LocaName(item.ZoneType);
        NewBadge.ActiveSelf = !item.WasSeenByUser;
        // A single item shows no number, so the label appears from 2 on.
        AmountText.SceneObject.ActiveSelf = item.Amount > 1;
        AmountText.Text = $"{item.Amount}";
        // A blocked card swaps its button for the info text, so exactly one of the two is visible.
        AcceptButton.SceneObject.ActiveSelf = cardType != CardType.Blocked;
        InfoText.ActiveSelf = cardType == CardType.Blocked;
        // Without clearing, a card that is filled twice would also run the action of its former
        // reward.
        AcceptButton.Clicked.Clear();
        AcceptButton.Clicked.Add(onClick);
        // Placing is checked first: 3 items to place get the placement text, while 3 to accept get
        // the text for all of them.
        AcceptButtonText.Key = cardType == CardType.Place ? "ButtonTexts.placementButton"
            : item.Amount > 1 ? "ButtonTexts.AcceptAllButton"
            : "ButtonTexts.AcceptButton";

        ProductionBubbleHelper.UpdateProductionBubble(
            InfoService, ProductionIconGroup, ProductionIcon, item.ZoneType, MultiProductionIconType, item.Level);
        TooltipSource.ZoneTypeSource = item.ZoneType;
        // Cleared before the service sets up the source. This way nothing remains from a former
        // reward, and whatever the service adds is kept.
        TooltipSource.ToolTipAdditionalData = null;
        TooltipService.SetupTooltipSourceForReward(item.ZoneType, TooltipSource);
        GuidanceHighlightArrow.ActiveSelf = false;
    }

    public void Highlight() => GuidanceHighlightArrow.ActiveSelf = true;
}
