namespace Pallmere.Game.Goods;

/// <summary>For actions that take no diamonds in place of a good: what is missing is bought first.</summary>
public static class MissingGoods
{
    /// <summary>Whether a payment could offer it for diamonds, or lead to the building that makes it.</summary>
    public static bool CanBeOffered(this IInfoService info, Key good) =>
        info.Player.HardCurrency.CanBeConvertedToHardCurrency(good, isQuestConversion: false)
        || info.Stage.Production.GetMissingProductionBuildingFor(good).HasValue;

    public static ItemDeductionService.DeductionData Purchase(IInfoService info, IMessageHubService hub, ZoneIntData cost, Action then)
    {
        var missing = cost with { Value = info.Player.Items.CanDeduct(cost, useHardCurrency: false).MissingAmount };
        return new()
        {
            Costs = [cost],
            OnPlayerExecuteDeductionAction = _ =>
            {
                hub.Publish(new ZoneBuyItemAction { Item = missing });
                then();
            },
        };
    }
}
