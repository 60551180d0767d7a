namespace Pallmere.Content.Goods;

internal static class CostsContent
{
    public static void AddTo(ContentBuilder content) =>
        content.Services.ItemDeductionService =
            new ItemDeductionService { HardCurrencyShopViewType = HudViews.Shared.HardCurrencyShopViewType };
}
