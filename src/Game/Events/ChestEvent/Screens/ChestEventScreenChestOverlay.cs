namespace Pallmere.Game.Events;

/// <summary>Shows the price above a chest. A click buys the chest; the tooltip lists what it may contain.</summary>
public sealed class ChestEventScreenChestOverlay : Component
{
    [Install] public MessageHub MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [UiRef(Own = true)] public CanvasGroup CanvasGroup = null!;
    [UiRef] public ZoneTypeImage Image = null!;
    [UiRef] public Label NumberText = null!;
    [UiRef] public Button OpenChestButton = null!;
    [UiRef] public TooltipSource ChestTooltipSource = null!;
    [UiRef] public SimpleUiAnimation OnClickAnimation = null!;

    private bool _isTooltipShown;

    public ChestEventChestType ChestType { get; private set; }

    public void Show(ChestEventChestType chestType, Rectangle tooltipTarget)
    {
        var info = InfoService.Player.ChestEvents;
        var chest = info.GetActiveChestOfType(ChestType = chestType);
        Image.ZoneType = ChestTooltipSource.ZoneTypeSource = info.GetActiveEventCurrency();
        NumberText.Text = $"{chest.Costs}";
        ChestTooltipSource.OverrideTarget = tooltipTarget;
        ChestTooltipSource.ToolTipAdditionalData = chest;
        OnClickAnimation.Rewind(toEnd: false);
        CanvasGroup.BlocksRaycasts = true;
        _isTooltipShown = false;
    }

    public void Hide()
    {
        if (CanvasGroup.BlocksRaycasts && ChestType != ChestEventChestType.None)
            OnClickAnimation.Play(backwards: false);
        else
            OnClickAnimation.Rewind(toEnd: true);
        CanvasGroup.BlocksRaycasts = false;
    }

    protected override void OnCreated() => OpenChestButton.Clicked.Add(OpenChestButtonClicked);

    protected override void OnEnabled()
    {
        MessageHub.Subscribe<ShowTooltipEvent>(_ => _isTooltipShown = true, this);
        MessageHub.Subscribe<HideTooltipEvent>(_ => _isTooltipShown = false, this);
    }

    protected override void OnDisabled()
    {
        MessageHub.Forget(this);
    }

    /// <summary>
    /// Opens the chest. If a finger was held on the button to read the tooltip, its release buys nothing. A mouse shows the tooltip without
    /// pressing, so its click counts.
    /// </summary>
    private void OpenChestButtonClicked()
    {
        if (!_isTooltipShown || InputQueue.IsMousePresent)
            MessageHub.Publish(new ChestEventScreenView.ChestOpenAction(ChestType));
    }
}
