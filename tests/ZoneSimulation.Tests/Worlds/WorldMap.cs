using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Worlds;

/// <summary>
/// Adds stages, areas and objects to a <see cref="World"/> before its first action. Stages are 40 cells wide, an area consists of four
/// rows, and an object belongs to the area of its row.
/// </summary>
internal static class WorldMap
{
    private const int Width = 40, Rows = 4;

    public static readonly EntityId Home = EntityIdConstants.HomeStage;

    public static EntityId AddStage(this World world, int key, ZoneStageType type = ZoneStageType.Exploration, EntityId previous = default)
    {
        var id = new EntityId(key);
        world.Design.StageMetaConfig.Add(new() { StageId = id, StageType = type, PreviousStage = previous, Width = Width, Height = Width });
        world.Config.Stages.Add(SampleState.FillLists(new ZoneStageConfig { StageId = id }));
        world.Config.Stages[0].ZoneTypeConfigs.Add(new() { EntityId = id, ZoneType = Key.Stages });
        world.State.Stages.Add(SampleState.FillLists(new ZoneStageState { EntityId = id }));
        return id;
    }

    /// <summary>Adds the next area of the stage, which is still in the fog.</summary>
    public static UnveilGroupId AddArea(
        this World world, ZoneStageUnveilGroupFlags flags = default, int cells = Width * Rows, EntityId stage = default)
    {
        var config = world.StageConfig(stage);
        var id = new UnveilGroupId(world.Config.Stages.Sum(x => x.StageUnveilGroups.Count) + 1);
        config.StageUnveilGroups.Add(new()
        {
            Id = id,
            StageId = config.StageId,
            Flags = flags,
            Cells = [.. Enumerable.Range(config.StageUnveilGroups.Count * Width * Rows, cells)],
            UnveilGroupNeighbors = [],
        });
        return id;
    }

    /// <summary>
    /// Adds an area that is visible without an action. Its objects have no records, so only objects that need none can be used.
    /// </summary>
    public static UnveilGroupId AddOpenArea(this World world, EntityId stage = default)
    {
        var area = world.AddArea(stage: stage);
        world.State.GetStage(world.StageConfig(stage).StageId)!.UnveiledGroups.Add(area);
        return area;
    }

    /// <summary>Makes each area a neighbour of the next, in both directions.</summary>
    public static void Connect(this World world, params UnveilGroupId[] path)
    {
        var groups = world.Config.Stages.SelectMany(stage => stage.StageUnveilGroups).ToDictionary(group => group.Id);
        foreach (var (from, to) in path.Zip(path.Skip(1)))
        {
            groups[from].UnveilGroupNeighbors.Add(to);
            groups[to].UnveilGroupNeighbors.Add(from);
        }
    }

    public static EntityId AddObject(
        this World world, Key type, int x, int y, int rotation = 0, bool hidden = false, EntityId stage = default)
    {
        var config = world.StageConfig(stage);
        var id = new EntityId(1000 + world.Config.Stages.Sum(other => other.StageObjects.Count));
        config.ZoneTypeConfigs.Add(new() { EntityId = id, ZoneType = type });
        config.StageObjects.Add(new()
        {
            EntityId = id,
            StageId = config.StageId,
            UnveilAreaId = config.StageUnveilGroups[y / Rows].Id,
            X = x,
            Y = y,
            FootprintRotation = rotation,
            Hidden = hidden,
        });
        if (!world.Design.FootprintConfig.Exists(footprint => footprint.ZoneType == type))
            world.SetFootprint(type, 1, 1);

        return id;
    }

    public static void SetFootprint(this World world, Key type, int width, int height, bool canBeRemoved = true)
    {
        world.Design.FootprintConfig.RemoveAll(footprint => footprint.ZoneType == type);
        world.Design.FootprintConfig.Add(
            new() { ZoneType = type, GridSizeX = width, GridSizeY = height, CanBeMoved = true, CanBeRemoved = canBeRemoved });
    }

    /// <summary>Sets the items that a type gives. Without an energy of its own, it costs as much as its first item is worth.</summary>
    public static void SetLoot(this World world, Key type, ZoneIntData[] loot, int energy = 0, string? table = null) =>
        world.Design.CollectableLootConfig.Add(new()
        {
            CollectableType = type,
            Loot = [.. loot.Select(item => new ZoneCollectableLootResourceConfig { Resource = item.ZoneType, DefaultValue = item.Value })],
            OverrideEnergyValue = energy,
            LootTableId = table!,
        });

    public static void SetSteps(this World world, Key type, params ZoneConstructionStepConfig[] steps) =>
        world.Design.ConstructionStepsConfigs.Add(new() { ZoneType = type, Steps = [.. steps] });

    public static ZoneConstructionStepConfig Step(Key material, int amount, ZoneIntData reward = default) =>
        new() { RequiredMaterials = [new(material, amount)], Reward = reward };

    /// <summary>Adds obstacles. Grass costs 2 energy and gives 1 wheat, and a pine costs 50 and gives 10 logs.</summary>
    public static World WithObstacles(this World world, int energy = 100)
    {
        world.Design.EnergyCosts = [new() { Id = Key.Wheat, Cost = 2 }, new() { Id = Key.WoodLogs, Cost = 5 }];
        world.SetLoot(Key.LongGrass, [new(Key.Wheat, 1)]);
        world.SetLoot(Key.PineTreeSmall, [new(Key.WoodLogs, 10)]);
        world.Player.EnergyData = new() { LastEnergyValue = energy, LastEnergyConsumptionTimestamp = world.Now };
        return world;
    }

    /// <summary>Adds a bush whose fruit needs ten minutes to grow and 2 energy to pick, and gives 1 wheat.</summary>
    public static EntityId AddBerryBush(this World world, int x, int y, EntityId stage = default)
    {
        world.Design.ResourceFactoryConfigs.Add(new() { BuildingType = Key.ResourceFactory, AutoProduction = Key.BlueBerries });
        world.Design.ChildOffsetConfig.Add(new() { ZoneType = Key.ResourceFactory });
        world.Design.RecipeConfigs.Add(new()
        {
            ProducedGood = Key.BlueBerries,
            ProducedGoodsAmount = 1,
            ProductionLocations = [Key.ResourceFactory],
            Ingredients = [],
            ProductionTime = 600,
        });
        world.SetLoot(Key.BlueBerries, [new(Key.Wheat, 1)]);
        world.SetFootprint(Key.BlueBerries, 1, 1);
        return world.AddObject(Key.ResourceFactory, x, y, stage: stage);
    }

    /// <summary>Adds a quest of the story on the farm, without triggers or goals.</summary>
    public static void AddQuest(this World world, EntityId quest)
    {
        world.Design.ZoneQuestsConfig.Quests.Add(quest);
        world.Design.ZoneQuestsConfig.Stages.Add(new() { QuestId = quest, StageId = Home });
        world.Design.ZoneQuestsConfig.QuestActive.Add(new() { QuestId = quest, Value = true });
    }

    public static Change LiftFog(UnveilGroupId area) =>
        new(zone => zone.UnveilLogic.UnveilGroupCascading(area, zone.GetCurrentActionExecutionTime()));

    public static void Unveil(this World world, UnveilGroupId area) => world.Execute(LiftFog(area));

    public static ZoneCollectAction Tap(EntityId id) => new() { Id = id, ZoneType = default };

    public static int Stock(this World world, Key item) => world.Simulation.Items.GetAmount(item, world.Now);

    /// <summary>Returns all items that were collected, in their order.</summary>
    public static ZoneIntData[] Loot(this World world) => [.. world.Published<ZoneLootCollectedEvent>().SelectMany(loot => loot.LootList)];

    /// <summary>Returns the types of the messages that the action publishes, in their order.</summary>
    public static Type[] MessagesOf(this World world, IZoneAction action)
    {
        var before = world.Published<IMessage>().Count();
        world.Execute(action);
        return [.. world.Published<IMessage>().Skip(before).Select(message => message.GetType())];
    }

    private static ZoneStageConfig StageConfig(this World world, EntityId stage) =>
        world.Config.Stages.First(config => config.StageId == (stage.IsValid ? stage : Home));
}
