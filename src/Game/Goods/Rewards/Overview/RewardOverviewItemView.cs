namespace Pallmere.Game.Goods;

/// <summary>The card of a reward that waits.</summary>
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

    /// <summary>Stands for several goods.</summary>
    public ZoneTypeNames.Key MultiProductionIconType;

    public enum CardType
    {
        Accept = 0,
        Place = 1,

        /// <summary>To be placed, but the player isn't at home.</summary>
        Blocked = 2,
    }

    public void Init(RewardOverviewScreenView.RewardItemViewData item, CardType cardType, Action onClick)
    {
        (Icon.ZoneType, NameText.Key, NewBadge.ActiveSelf) = (item.ZoneType, UiLoca.LocaName(item.ZoneType), !item.WasSeenByUser);
        (AmountText.SceneObject.ActiveSelf, AmountText.Text) = (item.Amount > 1, $"{item.Amount}");
        (AcceptButton.SceneObject.ActiveSelf, InfoText.ActiveSelf) = (cardType != CardType.Blocked, cardType == CardType.Blocked);
        AcceptButton.Clicked.Clear();
        AcceptButton.Clicked.Add(onClick);
        AcceptButtonText.Key = cardType == CardType.Place ? "ButtonTexts.placementButton"
            : item.Amount > 1 ? "ButtonTexts.AcceptAllButton"
            : "ButtonTexts.AcceptButton";

        ProductionBubbleHelper.UpdateProductionBubble(
            InfoService, ProductionIconGroup, ProductionIcon, item.ZoneType, MultiProductionIconType, item.Level);
        (TooltipSource.ZoneTypeSource, TooltipSource.ToolTipAdditionalData) = (item.ZoneType, null);
        TooltipService.SetupTooltipSourceForReward(item.ZoneType, TooltipSource);
        GuidanceHighlightArrow.ActiveSelf = false;
    }

    public void Highlight() => GuidanceHighlightArrow.ActiveSelf = true;
}
