/*
 * Fill lists the costs of the next slot, coloured by whether the player owns enough, and ties each
 * line to guidance towards that good. The open button hands the costs to the deduction service,
 * and the unlock action is published only from its callback. Both ways hide the tooltip: guidance
 * before it looks for a way, payment after the deduction has been handed over.
 */
namespace Pallmere.Game.Ui;

/// <summary>Shows the price of a merchant's next slot. Paying continues after the tooltip has closed.</summary>
public sealed class OpenSlotTooltipView : GameTooltipView
{
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public TooltipGoodView[] Goods = [];
    [UiRef] public Button OpenButton = null!;
    public Color MissingTextColor;
    public Color NeededTextColor;

    protected override void OnLoaded() => OpenButton.Clicked.Add(OnOpenSlotClicked);

    protected override void Fill() => Goods.ShowEach(Stage.MerchantBuilding.GetNextSlotUnlockCosts(TooltipData.ReferenceId), (line, cost) =>
    {
        var owned = Player.Items.GetAmount(cost.ZoneType, Now);
        // Owning exactly the cost is enough: with a cost of 5, owning 4 is marked as missing and 5
        // is not.
        line.Init(cost, owned, owned < cost.Value ? MissingTextColor : NeededTextColor);
        line.OnClickedAction += _ => StartGuidanceTo(cost);
    });

    private void StartGuidanceTo(ZoneIntData good)
    {
        // If the player can't be led to the item, another tooltip in the same place says so.
        Hide();
        if (DeepLinkGuidanceService.GuideMeTo(good.ZoneType, TooltipData.Target, good.Value))
            MessageHub.Publish(new UiHudStateEvents.CloseCurrentScreenCommand());
    }

    private void OnOpenSlotClicked()
    {
        // Copied because the callback can run after the tooltip has closed and must still name
        // this merchant.
        var merchant = TooltipData.ReferenceId;
        var merchants = Stage.MerchantBuilding;
        ItemDeductionService.Deduct(new ItemDeductionService.DeductionData
        {
            Costs = merchants.GetNextSlotUnlockCosts(merchant),
            ProcessId = merchants.GetShopOpenProcess(merchant),
            TimeOut = merchants.GetShopCloseTime(merchant),
            OnPlayerExecuteDeductionAction = useHardCurrency =>
                MessageHub.Publish(new ZoneUnlockMerchantBuildingSlotAction { Id = merchant, UseHardCurrency = useHardCurrency }),
        });
        Hide();
    }
}
