namespace Pallmere.Game.Goods;

/// <summary>Lets the player buy missing goods before an action that doesn't accept diamonds instead.</summary>
public static class MissingGoods
{
    /// <summary>Whether the good can be bought with diamonds, or the player can be led to the building that makes it.</summary>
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
