namespace Pallmere.Game.Goods;

public sealed class MissingResourceViewData : IUiData
{
    /// <summary>Called with the popup's button. The popup stays open.</summary>
    public Action<PremiumButtonView>? CallbackOnPremiumClicked { get; init; }

    public Action? CallbackOnCancel { get; init; }

    public ItemListDeductionInfo DeductionInfo { get; init; }
}
