/*
 * Follows a resource factory through paying for a crop, waiting, spawning the ripe item,
 * collecting it and starting over. The tests share one recipe from the constructor, 100 seconds
 * for 40 soft currency. Order matters: a factory stays taken from the start action until
 * OnObjectRemoved reports that the spawned item was collected, so being ripe or spawned does not
 * free it.
 */
using Modules.ZoneSimulation.Actions.ResourceFactory;
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Farm;

public class ResourceFactoryTests : Farmstead
{
    private const Key Bush = Key.BlueBerries;

    public ResourceFactoryTests() => AddRecipe(Bush, Key.ResourceFactory, seconds: 100, new ZoneIntData(Key.SoftCurrency, 40));

    private IZoneResourceFactoryLogic Factories => Zone.ResourceFactoryLogic;

    [Fact]
    public void A_factory_is_taken_until_what_it_grew_is_collected()
    {
        var factory = Place(Key.ResourceFactory);
        var start = new ZoneResourceFactoryStartAction { Id = factory, ResourceType = Bush };
        var spawn = new ZoneResourceFactorySpawnAction { Id = factory };
        var taken = $"Factory '{factory}' is not ready yet.";
        World.Refuses(start with { ResourceType = Key.Wheat }, "EntityType 'Wheat' is not in the ResourceFactoryItem group.");

        World.Execute(start);
        World.Refuses(start, taken);
        // Being taken does not depend on the clock: even for a time one day before the start, the
        // factory is not empty.
        Assert.False(Factories.IsEmpty(factory, Now.AddDays(-1)));
        World.Refuses(spawn, $"Factory '{factory}' has no finished resources");
        World.Refuses(Skip(factory), "Skipping ResourceFactoryType by HC is not supported.");

        WaitUntil(100);
        World.Refuses(start, taken);
        Assert.Equal("ResourceFactoryItemSpawned", Told(spawn));
        var bush = Factories.GetResourceItemId(factory);
        Assert.Equal((Bush, factory), (Zone.ZoneTypeLogic.Get(bush), Zone.ParentObjectLogic.GetRootId(bush)));
        World.Refuses(start, taken);

        Do(zone => zone.CollectLogic.OnObjectRemoved(bush, true));
        World.Execute(start);
        // The second growth starts at 100 and lasts 100 seconds, so it ends at 200.
        Assert.Equal([200], Ends(factory));
    }

    [Fact]
    public void Nothing_grows_unpaid()
    {
        // One less than the recipe's price of 40.
        World.Player.SoftCurrency = 39;
        World.Refuses(
            new ZoneResourceFactoryStartAction { Id = Place(Key.ResourceFactory), ResourceType = Bush },
            "Not enough SoftCurrency, current Amount: 39, requested: 40");
    }

    [Fact]
    public void A_farmed_factory_starts_ripe_and_grows_again_by_itself()
    {
        Design.ResourceFactoryConfigs = [new() { BuildingType = Key.ResourceFactory, AutoProduction = Bush }];
        var factory = Place(Key.ResourceFactory);
        // Auto production begins with a crop that ended one second ago, so it can be spawned
        // without waiting.
        Assert.Equal([-1], Ends(factory));

        World.Execute(new ZoneResourceFactorySpawnAction { Id = factory });
        Do(zone => zone.CollectLogic.OnObjectRemoved(Factories.GetResourceItemId(factory), true));
        Assert.Equal([100], Ends(factory));

        World.Execute(Skip(factory));
        Assert.True(Factories.HasFinishedResource(factory, Now));
        // Two crops at 40 take the soft currency from 100 to 20, and the skip takes one of 10
        // gems.
        Assert.Equal((20, 9), (Owned(Key.SoftCurrency), Owned(Key.HardCurrency)));
    }
}
