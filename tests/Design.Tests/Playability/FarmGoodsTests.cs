/*
 * Carries out the actions of the later levels on the home stage: buying buildings and animals,
 * producing goods, feeding and collecting. The constructor first lets FirstChapter play the story
 * up to the windmill and raises the player to the last level, so that the restrictions of earlier
 * levels are gone. From then on the tests move the clock _game.Now themselves, and each action is
 * executed at that time. Small helpers turn gifts, purchases and collecting into actions of the
 * simulation.
 */
using Modules.ZoneSimulation.Actions;
using Modules.ZoneSimulation.Actions.Animals;
using Modules.ZoneSimulation.Actions.Buildings;
using Modules.ZoneSimulation.Actions.Farming;
using Modules.ZoneSimulation.Actions.Production;
using Modules.ZoneSimulation.Actions.ResourceFactory;
using Modules.ZoneSimulation.Logic;

namespace Pallmere.Design.Tests;

/// <summary>Tests the records of the later levels with the rules that read them.</summary>
public sealed class FarmGoodsTests
{
    private readonly ExportedGame _game = new();
    private readonly FirstChapter _player;

    public FarmGoodsTests()
    {
        _player = new FirstChapter(Rules, _game.Now);
        _player.PlayThrough("MendWindmill");
        _player.RiseTo(Economy.LastLevel);
        // The story has moved the player's clock on. Without taking over its time, the next
        // actions would be executed before those already done.
        _game.Now = _player.Now;
        Give(100_000 * SoftCurrency);
        Give(1000 * Energy);
    }

    private ZoneSimulation Rules => _game.Simulation;

    [Fact]
    public void Every_field_and_workshop_can_be_bought_and_makes_its_goods()
    {
        // Clears the stage of collectable objects first. The list is complete before the first one
        // is collected, because collecting changes what the query finds.
        foreach (var obstacle in ZoneKeyLookUp.GetZoneTypes(ZoneArchetype.Collectable).SelectMany(All).ToList())
            Collect(obstacle);

        var places = Rules.BuildingLogic.GetBuildingList(Group.ProductionBuildings)
            .Concat(Rules.BuildingLogic.GetBuildingList(Group.FarmingBuildings));
        foreach (var type in places.Append(Sawmill))
        {
            // Buys a building only if the story hasn't left one. All recipes of the type are then
            // made in the first building found.
            if (All(type) is [])
                Buy(type);
            foreach (var recipe in _game.Config.Player.RecipeConfigs.Where(recipe => recipe.ProductionLocations.Contains(type)))
                Make(recipe, All(type)[0]);
        }
    }

    [Fact]
    public void Every_animal_can_be_bought_as_often_as_it_is_offered_and_is_fed_until_its_gift() =>
        Assert.All(_game.Config.Player.AnimalConfig, animal =>
        {
            // Ends only when the purchases themselves make the animal restricted, so this relies
            // on a limit to the number of each animal.
            while (!Rules.RestrictionLogic.IsRestricted(animal.Animal))
            {
                var cell = Rules.LocationLogic.GetCellFromEntity(Rules.AnimalLogic.GetNextSpawnPointIdForAnimalType(animal.Animal));
                _game.Execute(new ZoneCreateBuildingAction { ZoneType = animal.Animal, StageId = HomeStage, X = cell.X, Y = cell.Y });
            }

            var youngest = All(animal.Animal)[^1];
            Give(100 * Rules.AnimalFeedLogic.GetFeedInputTypeFromSlotType(animal.FeedingArea));
            // Each round feeds, waits two hours and collects, until the animal is exhausted. The
            // limit of 100 rounds keeps a design in which that never happens from hanging the
            // test; the boost is then checked all the same.
            for (var round = 0; round < 100 && Rules.AnimalLogic.GetExhaustionCount(animal.Animal) == 0; round++)
            {
                _game.Execute(new ZoneFeedAnimalAction { Id = All(animal.FeedingArea)[0], AnimalFeed = animal.Feed, FillAllSlots = true });
                _game.Now += TimeSpan.FromHours(2);
                Collect(youngest);
            }

            _game.Execute(new ZoneAnimalReviveAndBoostAction { Id = youngest });
            Assert.True(Rules.AnimalLogic.IsBoosted(youngest, _game.Now.AddMinutes(1)));
        });

    private void Make(ZoneRecipeConfig recipe, EntityId place)
    {
        var good = recipe.ProducedGood;
        var isRegrown = ZoneKeyLookUp.IsInGroup(good, Group.ResourceFactoryItem);
        // What regrows is an object and not a stored good. The storage is therefore checked for
        // the resource that the object gives when it is collected.
        var yield = isRegrown ? _game.Design.CollectableLoot.Get(good).Loot[0].Resource : good;
        // Goods that are ready within the hour, such as those of the recipe before, are collected
        // first so that the place is free.
        if (Rules.CollectLogic.IsCollectable(place, _game.Now.AddHours(1), ignoreUnsupportedTypes: true))
            CollectLater(place);
        Array.ForEach(recipe.Ingredients, Give);
        // Read after the ingredients were given and older goods collected, so that neither can
        // pass for the product.
        var before = Rules.StorageLogic.GetAmount(yield);

        // Factories, fields and workshops are started by different actions. A place with automatic
        // production gets none, as it makes its goods by itself.
        if (isRegrown)
            _game.Execute(new ZoneResourceFactoryStartAction { Id = place, ResourceType = good });
        else if (ZoneKeyLookUp.IsInGroup(good, Group.Crops))
            _game.Execute(new ZoneFarmPlotSeedAction { Id = place, Recipe = good });
        else if (!Rules.AutoProductionLogic.Data.Contains(place))
            _game.Execute(new ZoneProductionStartAction { Id = place, ZoneType = good });
        CollectLater(place);

        Assert.True(Rules.StorageLogic.GetAmount(yield) > before, $"There is no {GameEnum.GetName(yield)}.");
    }

    /// <summary>Collects the goods after a time that is longer than any timer of the story.</summary>
    private void CollectLater(EntityId place)
    {
        _game.Now += TimeSpan.FromMinutes(30);
        // In a factory the goods lie in a separate object. It is spawned first and then collected
        // in place of the building.
        if (Rules.ResourceFactoryLogic.IsResourceFactory(place))
        {
            _game.Execute(new ZoneResourceFactorySpawnAction { Id = place });
            place = Rules.ResourceFactoryLogic.GetResourceItemId(place);
        }

        Collect(place);
    }

    private void Buy(Key type) => _game.Execute(_player.Purchase(type));

    private void Collect(EntityId id) => _game.Execute(new ZoneCollectAction { Id = id, ZoneType = Rules.ZoneTypeLogic.Get(id) });

    /// <summary>
    /// Adds items directly through the simulation's item logic, so no test has to earn them.
    /// </summary>
    private void Give(ZoneIntData item) => _game.Execute(new SetUpAction(game => game.ItemLogic.Add(item, HomeStage)));

    private List<EntityId> All(Key type) => [.. Rules.EntityQuery.GetAll(Has.LocationState, HomeStage, type)];
}
