namespace Pallmere.Game.Story;

/// <param name="item">The product. Finished productions are counted, and not the goods that they contain.</param>
[Spare]
public sealed class BuildingHasInStockCondition(EntityReference productionBuilding, ZoneIntData item, bool negateCondition = false)
    : StateCondition(game => negateCondition != game.ZoneinfoService.Stage.ProductionBuilding.GetInfo(productionBuilding, game.Now)
        .FinishedProductions.Count(production => production.Key == item.ZoneType) >= item.Value);
