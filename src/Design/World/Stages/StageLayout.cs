namespace Pallmere.Design;

/// <summary>Copies a map into the asset of its stage, and calculates what depends on the positions of the objects.</summary>
internal sealed class StageLayout(StageDraft stage)
{
    private static readonly Dictionary<Key, Key> AnimalOfSpawnPoint = new()
    {
        [ChickenSpawnPoint] = Chicken,
        [CowSpawnPoint] = Cow,
        [SheepSpawnPoint] = Sheep,
        [PigSpawnPoint] = Pig,
    };

    private readonly DavoStageData _data = stage.Data;

    public static void Add(DavoStageData data, Piece piece, EntityId id, int x, int y)
    {
        var type = AssetOf(piece.Type);
        data.AddWorldObject(new ZoneWorldObjectConfigWrapper
        {
            EntityId = id,
            ZoneType = type,
            X = x,
            Y = y,
            FootprintRotation = piece.Turn,
            ViewRotation = piece.ViewRotation,
            ConstructionStage = piece.Step ?? (type.TryGetConfig<ZoneConstructionStepsConfig>(out var site) ? site.Steps.Count : 0),
            Hidden = piece.IsHidden,
            IgnoredByGuidance = piece.IsIgnoredByGuidance,
        });
        if (piece.Name is not null)
            data.SetAlias(id.Key, piece.Name);
        if (type.Groups.Contains(Group.NPC))
            data.NpcConfigs.Add(new NpcConfig(id, piece.IsParked));
        else if (piece.IsParked)
            throw new DesignException($"{type.Name} can't be parked: it isn't in the group NPC.");
    }

    public void Draw(TextMap map, Dictionary<char, Piece> legend)
    {
        var areas = map.Cells.Select(map.AreaAt).Distinct().ToDictionary(letter => letter, letter => NewId(stage.PathOfArea(letter)).Key);
        _data.UnveilGroups = [.. map.Cells.Select(cell => new UnveilGroupId(areas[map.AreaAt(cell)]))];
        var drawn = new Dictionary<char, int>();
        var objects = map.Things.Select(thing =>
        {
            var piece = legend.GetValueOrDefault(thing.Letter)
                ?? throw new DesignException($"The letter '{thing.Letter}' at {thing.X},{thing.Y} isn't in the legend.");
            var index = drawn[thing.Letter] = drawn.GetValueOrDefault(thing.Letter, -1) + 1;
            var (x, y) = index < piece.FormerCells.Length ? piece.FormerCells[index] : (thing.X, thing.Y);
            return (Piece: piece, Id: Draft.Current.Claim(stage.PathOf(piece, x, y), piece.Id), thing.X, thing.Y);
        }).ToList();

        Draft.Current.Later(Phase.Objects, () => objects.ForEach(placed => Add(_data, placed.Piece, placed.Id, placed.X, placed.Y)));
        Draft.Current.Later(Phase.Maps, Finish);
    }

    private static string Describe(ZoneWorldObjectConfigWrapper placed) => $"{placed.ZoneType!.Name} at {placed.X},{placed.Y}";

    private void Finish()
    {
        RefuseMisplacedObjects();
        NumberAnimalPlaces();
        _data.StageMeta.Validate();
        _data.Cleanup();
        _data.UpdateCache();
        _data.ComputeUnveilGroupConfigs();
    }

    /// <summary>Refuses objects outside the map. This must come before the clean-up, which would remove them without a message.</summary>
    private void RefuseMisplacedObjects()
    {
        var taken = new Dictionary<(int, int), ZoneWorldObjectConfigWrapper>();
        foreach (var placed in _data.WorldObjectWrappers)
        {
            var takesRoom = !placed.Hidden && !_data.NpcConfigs.Contains(new NpcConfig(placed.EntityId, Parked: true));
            foreach (var cell in placed.GetCells(placed.ZoneType!.GetConfig<ZoneFootprintConfig>()))
            {
                if (!_data.StageMeta.IsValidCellPosition(cell.X, cell.Y))
                    throw new DesignException($"{Describe(placed)} leaves the map of {stage.Name}.");
                if (takesRoom && !taken.TryAdd(cell, placed))
                    throw new DesignException($"{Describe(placed)} overlaps {Describe(taken[cell])} on {stage.Name}.");
            }
        }
    }

    /// <summary>
    /// Assigns the animals to their spawn points. Each spawn point is used for the next animal of its kind after those on the map, and
    /// reserves the id of that animal.
    /// </summary>
    private void NumberAnimalPlaces()
    {
        var byType = _data.WorldObjectWrappers.ToLookup(placed => placed.ZoneType!.ZoneKey);
        foreach (var slots in byType.Where(ofType => AssetOf(ofType.Key).Archetype == ZoneArchetype.FeedingSlot))
        {
            _data.FeedingSlots.AddRange(
                slots.Select((slot, index) => new ZoneFeedingSlotConfig { EntityId = slot.EntityId, SlotIndex = index }));
        }

        foreach (var (pointType, animal) in AnimalOfSpawnPoint)
        {
            var number = byType[animal].Count();
            foreach (var point in byType[pointType])
            {
                var animalId = Entity($"{stage.Name}/{animal} {number}");
                AddToEntity(new ZoneTypeConfig { EntityId = animalId, ZoneType = animal });
                _data.AnimalSpawnPoints.Add(new() { SpawnPointId = point.EntityId, AnimalId = animalId, InstanceOrderIndex = number++ });
            }
        }
    }
}
