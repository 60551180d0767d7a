namespace Pallmere.Design.Tests;

public sealed partial class SimulatedPlayer
{
    /// <summary>
    /// Wastes as much as the game allows: sells all goods, uses all dynamite, throws away the items on the merge board, and spends coins,
    /// energy and diamonds on things that the story doesn't need.
    /// </summary>
    public void Squander(Random random)
    {
        _isPassingTime = true;
        if (Here != HomeStage)
            TravelTo(HomeStage);
        foreach (var good in Design.StorageItem.Where(item => item.StorageBuilding != StageInventory).Select(item => item.ZoneType))
        {
            if (AmountOf(good) > 0 && Design.MarketPriceConfig.Contains(good) && game.MarketLogic.CanSell(AmountOf(good) * good))
                Execute(new ZoneMarketSellItemsAction { Items = AmountOf(good) * good }, Tap);
        }

        while (AmountOf(DynamiteRegular) > 0)
        {
            Execute(new ZoneDynamiteAction { DynamiteType = DynamiteRegular, StageId = HomeStage,
                Cell = new(random.Next(96), random.Next(96)) }, Tap);
        }

        EmptyWorkbench();
        foreach (var obstacle in LeftOn(HomeStage).Where(IsInSight).OrderBy(_ => random.Next()).ToList())
        {
            if (EnergyFor(obstacle) <= AmountOf(Energy))
                Execute(new ZoneCollectAction { Id = obstacle, ZoneType = TypeOf(obstacle) }, Tap);
        }

        BuyOrnaments();
        while (game.HardCurrencyLogic.ConvertToHardCurrency(1 * Grass, isQuestConversion: false) <= AmountOf(HardCurrency))
            Execute(new ZoneBuyItemAction { Item = 1 * Grass }, seconds: 0);
    }

    private void EmptyWorkbench()
    {
        foreach (var cell in Bench.IterateBoardCells(Board).Where(cell => cell.IsOccupied).ToList())
        {
            if (!Bench.IsCellHidden(Board, cell.Entity) && !Bench.IsCellLocked(Board, cell.Entity, out _)
                && !game.MergeTwoItemBubbleLogic.IsInBubble(cell.Entity) && Bench.CanBeDestroyedByUser(Board, cell.Entity))
            {
                Execute(new ZoneMergeTwoDeleteBoardItemAction { BoardZoneType = Board, BoardItemEntityId = cell.Entity }, Tap);
            }
        }
    }

    /// <summary>Buys decorations, beginning with the most expensive, until the player can't even pay for the cheapest.</summary>
    private void BuyOrnaments()
    {
        foreach (var ornament in ZoneKeyLookUp.GetZoneTypes(Group.Decorations).Where(IsForSale).OrderByDescending(PriceOf).ToList())
        {
            while (PriceOf(ornament) <= AmountOf(SoftCurrency) && FirstChapter.TryPurchase(game, ornament) is { } purchase)
                Execute(purchase, Tap);
        }
    }

    private int PriceOf(Key ornament) => game.PricingLogic.GetPrice(ornament).Costs[0].Value;
}
