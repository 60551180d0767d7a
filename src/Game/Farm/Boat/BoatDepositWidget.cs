namespace Pallmere.Game.Farm;

/// <summary>Opens beside a request and fulfils it, either with goods or with a coupon.</summary>
public sealed class BoatDepositWidget : BoatView, ILateUpdate
{
    [Install] public IItemDeductionService ItemDeductionService = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;

    [UiRef] public Rectangle Panel = null!;
    [UiRef] public RewardItem[] DepositRewards = [];
    [UiRef] public CostButtonWidget DepositPremium = null!;
    [UiRef] public CostButtonWidget DepositRegular = null!;

    private BoatDepositWidgetData _currentData = null!;

    /// <param name="ItemId">The index of the request.</param>
    /// <param name="Position">The element beside the request that the widget covers.</param>
    public sealed record BoatDepositWidgetData(int CrateId, int ItemId, Rectangle Position) : IUiData;

    public override void SetInitialData(IUiData? data)
    {
        _currentData = (BoatDepositWidgetData)data!;
        var request = BoatData.OrderConfig.Requests[_currentData.ItemId];
        var coupon = Boat.GetConsumableDepositPrice(_currentData.CrateId, _currentData.ItemId);
        RewardItem.ShowAll(DepositRewards, request.Rewards ?? []);
        DepositPremium.SetInitialData(coupon, OnDepositConsumable);
        DepositPremium.Interactable = HasEnough(coupon) || ShopServiceWrapper.IsActive;
        DepositRegular.SetInitialData(request.Request, goods => Deposit(goods, useConsumable: false));
        LateUpdate();
    }

    /// <summary>Follows the request, which moves with the camera and when the window is resized.</summary>
    public void LateUpdate()
    {
        if (!_currentData.Position.SceneObject.IsAlive())
            return;
        Panel.Position = _currentData.Position.Position with { Z = Panel.Position.Z };
        Panel.LocalPosition = new Vector3(ScreenSpaceUtil.KeepInWindow(Panel.LocalPosition.AsVector2(), Panel.Size.X, Canvas), 0);
    }

    private void OnDepositConsumable(ZoneIntData price)
    {
        if (HasEnough(price))
        {
            Deposit(price, useConsumable: true);
            return;
        }

        MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(UiViewTypes.Get("CashShopView"), new CashShopData(OfferType.Packs)));
        CloseView();
    }

    /// <summary>Sends the action. The window closes this widget when it is told of the action.</summary>
    private void Deposit(ZoneIntData cost, bool useConsumable)
    {
        var (crate, request, _) = _currentData;
        ItemDeductionService.Deduct(new()
        {
            Costs = [cost],
            TimeOut = Boat.GetBoatState(Now) == BoatState.Tutorial ? default : Processes.GetEndTime(BoatData.BoardingProcess),
            OnPlayerExecuteDeductionAction = useHardCurrency => MessageHub.Publish(new ZoneBoatDepositCrateAction
            {
                CrateIndex = crate, RequestIndex = request, UseConsumable = useConsumable, UseHardCurrency = useHardCurrency,
            }),
        });
    }
}
