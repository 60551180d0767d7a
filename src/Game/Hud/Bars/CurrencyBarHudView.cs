namespace Pallmere.Game.Hud;

/// <summary>Shows how much the player has of one thing. Flying icons of that thing land here.</summary>
public sealed class CurrencyBarHudView : SubPresenter
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public DropTargetProgress PanelProgress = null!;
    [UiRef] public ZoneTypeImage CurrencyImage = null!;
    [UiRef] public BrellowResourceDropTarget DropTarget = null!;
    public Key CurrencyKey;

    /// <summary>
    /// Whether the surrounding screen calls <see cref="Init{T}"/>, because the amount's changes aren't published as those of a currency.
    /// </summary>
    public bool IsStartedByOwner;

    /// <typeparam name="T">The message that tells of a change of the amount.</typeparam>
    public void Init<T>(Func<int>? getMaxAmount = null) where T : IMessage
    {
        CurrencyImage.ZoneType = CurrencyKey;
        var group = ResourceDropsView.GetFlyingResourceGroup(CurrencyKey);
        PanelProgress.Init<T>(group, CurrencyKey, GetCurrentAmount, getMaxAmount);
        DropTarget.ResourceCategory = group;
        DropTarget.SubType = CurrencyKey;
    }

    public int GetCurrentAmount() => InfoService.Player.Items.GetAmount(CurrencyKey, TimeService.GetDateTimeNow());

    protected override void OnOpening()
    {
        if (!IsStartedByOwner)
            Init<ZoneCurrencyChangedEvent>();
    }
}
