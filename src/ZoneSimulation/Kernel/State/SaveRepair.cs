using System.Collections;
using System.Reflection;
using System.Runtime.InteropServices;

namespace Modules.ZoneSimulation.State;

/// <summary>
/// Updates an old save to the current design. Types, quests and objects that the design no longer has are removed, because they would stop
/// the game at every start. Times that a wrong clock has put into the future are moved back.
/// </summary>
public sealed class SaveRepair
{
    /// <summary>
    /// The lists of things that belong to the player. Other lists only describe these, or things that the design has moved.
    /// </summary>
    public static readonly string[] Belongings =
    [
        nameof(ZoneStageState.PlayerPlacedEntities), nameof(ZoneStageState.AnimalData), nameof(ZonePlayerState.StorageContent),
        nameof(ZonePlayerState.BuildingInventory), nameof(ZonePlayerState.RewardOverviewItems), nameof(ZonePlayerState.MergeTwoBoardItemStates),
        nameof(ZonePlayerState.NpcStates), nameof(ZonePlayerState.UnlockedCustomizations),
    ];

    private readonly Dictionary<Type, FieldInfo[]> _fields = [];
    private readonly HashSet<object> _ids = [EntityId.Invalid, UnveilGroupId.Invalid];
    private readonly SortedDictionary<string, int> _dropped = [];
    private readonly HashSet<EntityId> _stages;
    private readonly ZonePlayerConfig _design;
    private readonly DateTime _now;
    private readonly TimeSpan _clockRanAhead;

    private SaveRepair(ZoneConfigContainer design, DateTime now, DateTime lastAction)
    {
        _stages = [.. design.Stages.Select(stage => stage.StageId)];
        _design = design.Player;
        _now = now;
        _clockRanAhead = lastAction > now ? lastAction - now : TimeSpan.Zero;
        CollectIds(design.Player);
        CollectIds(design.Stages);
    }

    /// <returns>The number of entries that were removed from each of the save's lists.</returns>
    public static IReadOnlyDictionary<string, int> Apply(ZoneStateContainer save, ZoneConfigContainer design, DateTime now)
    {
        var repair = new SaveRepair(design, now, save.Player.LastActionExecutionTimeStamp);
        repair.CloseRiftsWithGaps(save, design);
        repair.Apply(save);
        RememberStartedConstructions(save, design);
        return repair._dropped;
    }

    private static bool IsKnown(Key key) => key == Key.None || GameEnum<Key>.IsDefined((int)key);

    private static bool IsChecked(Type type) => type switch
    {
        { IsArray: true } => IsChecked(type.GetElementType()!),
        { IsGenericType: true } => Array.Exists(type.GenericTypeArguments, IsChecked),
        { IsEnum: true } => type == typeof(Key),
        _ => type == typeof(DateTime) || type.Assembly == typeof(SaveRepair).Assembly,
    };

    /// <summary>
    /// Marks all constructions of the current design as started. Old saves don't distinguish between a finished building and one that the
    /// design has added later, so all that aren't under construction count as finished.
    /// </summary>
    private static void RememberStartedConstructions(ZoneStateContainer save, ZoneConfigContainer design)
    {
        var types = (design.Player.ConstructionStepsConfigs ?? []).Select(steps => steps.ZoneType).ToHashSet();
        foreach (var layout in design.Stages)
        {
            if (save.GetStage(layout.StageId) is { StartedConstructions: null } stage)
                stage.StartedConstructions = [.. layout.ZoneTypeConfigs.Where(site => types.Contains(site.ZoneType)).Select(site => site.EntityId)];
        }
    }

    private void CollectIds(object? value)
    {
        if (value is EntityId or UnveilGroupId)
            _ids.Add(value);
        else if (value is IEnumerable entries)
            Array.ForEach(entries.Cast<object?>().ToArray(), CollectIds);
        else if (value is not (null or Key or DateTime))
            Array.ForEach(FieldsOf(value), field => CollectIds(field.GetValue(value)));
    }

    /// <summary>
    /// Closes rifts that can't be played because a part of their land or their theme is missing. They then count as if they had never been
    /// started.
    /// </summary>
    private void CloseRiftsWithGaps(ZoneStateContainer save, ZoneConfigContainer design)
    {
        var active = save.Player.RiftsState.ActiveRiftSlot;
        var offers = save.Player.RiftsState.AvailableRifts ?? [];
        var lacksTheme = offers.Exists(offer => offer.RiftSlotId == active && !(IsKnown(offer.Theme) && IsKnown(offer.Balancing)));
        foreach (var land in (save.ProceduralStageConfigs ??= []).FindAll(land => lacksTheme || Lacks(land)))
        {
            save.ProceduralStageConfigs.Remove(land);
            design.Stages.Remove(land);
            _stages.Remove(land.StageId);
            save.Player.RiftsState.ActiveRiftSlot = EntityId.Invalid;
            Note(nameof(save.ProceduralStageConfigs));
        }
    }

    private void Apply(ZoneStateContainer save)
    {
        save.Stages.RemoveAll(stage => !_stages.Contains(stage.EntityId) && Note(nameof(save.Stages)));

        _ids.Add(save.Player.PlayerCharacterEntity);
        _ids.Add(save.Player.AdventureBuddyEntity);
        // The land of a rift is removed when the rift is closed, but the record with the season's points still refers to its entrance.
        _ids.Add(save.Player.RiftsState.ActiveRiftStartUnveilGroup);

        // Ids that were created while playing are negative, and only the save knows their types.
        foreach (var entity in save.Stages.SelectMany(stage => stage.ZoneTypeData ?? []))
        {
            if (entity.EntityId.Key < 0 && IsKnown(entity.ZoneType))
                _ids.Add(entity.EntityId);
        }

        RenewWhatCountsByPosition(save);
        KeepWhoLosesOneThing(save);
        CleanFields(save.Player);
        save.Stages.ForEach(CleanFields);
        if (save.GetStage(save.Player.CurrentStage) == null)
            save.Player.CurrentStage = EntityIdConstants.HomeStage;
        StartEnergies(save.Player);
    }

    /// <summary>
    /// Sets the time of energies that have none. Otherwise they would regenerate from the start of the program, and begin again with each
    /// start.
    /// </summary>
    private void StartEnergies(ZonePlayerState player)
    {
        foreach (var energy in new[] { player.EnergyData, player.MergeTwoEnergyData, player.RiftEnergyData })
            energy?.LastEnergyConsumptionTimestamp ??= _now;
    }

    /// <summary>
    /// Resets lists in which the position matters, because removing an entry would shift the others: crates belong to the boat's requests
    /// by position, and a claimed day is a number.
    /// </summary>
    private void RenewWhatCountsByPosition(ZoneStateContainer save)
    {
        var player = save.Player;
        RenewOrders(player.OrderSlots, Key.Orderboard, player);
        RenewOrders(player.RiftOrderSlots, Key.RiftBuildingOrderBoard, player);

        var boat = player.BoatData;
        _ids.Add(boat.OrderConfig.OrderId);
        _ids.Add(boat.NextOrderConfig.OrderId);
        if (Lacks(boat.OrderConfig) || Lacks(boat.NextOrderConfig))
        {
            player.BoatData = new() { Entity = boat.Entity, FinishedTutorialOrder = boat.FinishedTutorialOrder };
            player.BoatCrates?.Clear();
            Note(nameof(player.BoatData));
        }

        var calendar = player.loginRewardCalendar;
        if (Lacks(calendar.ActiveConfig))
        {
            player.loginRewardCalendar = new() { LastClaimedRewardTime = calendar.LastClaimedRewardTime };
            Note(nameof(player.loginRewardCalendar));
        }

        // A collection of tasks ends with its last task, and only then opens the next one.
        foreach (ref var collection in CollectionsMarshal.AsSpan(player.MergeTwoTaskCollectionStates))
        {
            if (!Lacks(collection.ActiveTasks))
                continue;
            var key = collection.TaskCollectionKey;
            var tasks = _design.MergeTwoTaskCollectionConfigs?.Find(config => config.ZoneType == key).FixedTasks;
            collection.ActiveTasks = tasks?.ConvertAll(task => task.TaskId) ?? [];
            Note(nameof(player.MergeTwoTaskCollectionStates));
        }

        foreach (var inventory in save.Stages.SelectMany(stage => stage.MergeTwoInventoryStates ?? []))
        {
            foreach (ref var place in CollectionsMarshal.AsSpan(inventory.InventoryEntities))
                place = Lacks(place) ? EntityId.Invalid : place;
        }
    }

    /// <summary>Keeps an order even if the design no longer offers it. An order for goods that don't exist any more is replaced.</summary>
    private void RenewOrders(List<ZoneOrderBoardSlotState>? slots, Key board, ZonePlayerState player)
    {
        var level = player.LevelData?.Find(entry => entry.ZoneType == Key.PlayerCharacter).Level ?? 1;
        var levels = _design.OrderBoardConfigs?.Find(config => config.BuildingKey == board).OrdersByLevel ?? [];
        var orders = levels.Take(level).LastOrDefault().Orders ?? [];
        foreach (ref var slot in CollectionsMarshal.AsSpan(slots))
        {
            var id = slot.OrderConfigData.OrderId;
            _ids.Add(id);
            if (!Lacks(slot.OrderConfigData))
                continue;
            slot.OrderConfigData = orders.FirstOrDefault() with { OrderId = id };
            Note(nameof(player.OrderSlots));
        }
    }

    /// <summary>
    /// Keeps records that only lose one part: a character without its workplace, a cabin without its lodger, and the player's outfit
    /// without one piece.
    /// </summary>
    private void KeepWhoLosesOneThing(ZoneStateContainer save)
    {
        var player = save.Player;
        foreach (var boost in (player.ProcessSpeedBoosts ?? []).FindAll(boost => Lacks(boost)))
            _ids.Remove(boost.EntityId);

        foreach (ref var npc in CollectionsMarshal.AsSpan(player.NpcStates))
        {
            if (Lacks(npc.ProductionAmountTargetKey))
            {
                npc.ProductionAmountTargetKey = Key.None;
                npc.ProductionAmountProcessId = ProcessId.Invalid;
            }

            if (Lacks(npc.ProductionAdditionalResourceTargetKey))
            {
                npc.ProductionAdditionalResourceTargetKey = Key.None;
                npc.ProductionAdditionalResourceProcessId = ProcessId.Invalid;
            }
        }

        foreach (var stage in save.Stages)
        {
            foreach (ref var home in CollectionsMarshal.AsSpan(stage.NpcHomes))
                home.AssignedNpc = OrElse(home.AssignedNpc, Key.None);
        }

        ref var looks = ref player.Customization;
        looks.SkinTone = OrElse(looks.SkinTone, Key.SkinTone01);
        looks.HairColor = OrElse(looks.HairColor, Key.HairColor_Natural_06);
        looks.HairStyle = OrElse(looks.HairStyle, Key.HairStyleStandard);
        looks.Face = OrElse(looks.Face, Key.FaceStandard);
        looks.Outfit = OrElse(looks.Outfit, Key.OutfitStandard);

        static Key OrElse(Key type, Key other) => IsKnown(type) ? type : other;
    }

    private bool Lacks(object? value) => value switch
    {
        null or DateTime => false,
        Key key => !IsKnown(key),
        EntityId or UnveilGroupId => !_ids.Contains(value),
        IEnumerable entries => entries.Cast<object?>().Any(Lacks),
        _ => Array.Exists(FieldsOf(value), field => Lacks(field.GetValue(value))),
    };

    private void CleanFields(object owner)
    {
        foreach (var field in FieldsOf(owner))
        {
            if (field.GetValue(owner) is not { } value)
                continue;
            var cleaned = Clean(value, field.Name);
            field.SetValue(owner, cleaned);
            if (cleaned == null)
                Note(field.Name);
        }
    }

    /// <returns>The repaired value, or null if it has to be removed. A record is removed if it contains an unknown type, or if its own id,
    /// which is the first one in it, is unknown.</returns>
    private object? Clean(object value, string list)
    {
        switch (value)
        {
            case Key or EntityId or UnveilGroupId:
                return Lacks(value) ? null : value;
            case DateTime time:
                return time > _now ? time - _clockRanAhead : time;
            case EntityId[] cells:
                return Array.ConvertAll(cells, cell => Lacks(cell) ? EntityId.Invalid : cell);
            case Array entries:
                return Lacks(entries) ? null : entries;
            case IList entries:
                CleanList(entries, list);
                return entries;
            case IEnumerable:
                return value;
        }

        var hasId = false;
        foreach (var field in FieldsOf(value))
        {
            if (field.GetValue(value) is not { } part)
                continue;
            var cleaned = Clean(part, list);
            if (cleaned == null && !(hasId && part is EntityId))
                return null;
            field.SetValue(value, cleaned);
            hasId |= part is EntityId;
        }

        return value;
    }

    private void CleanList(IList entries, string name)
    {
        for (var i = entries.Count - 1; i >= 0; i--)
        {
            if (entries[i] is not { } entry)
                continue;
            if (Clean(entry, name) is { } cleaned)
            {
                entries[i] = cleaned;
                continue;
            }

            entries.RemoveAt(i);
            Note(name);
        }
    }

    private bool Note(string list)
    {
        _dropped[list] = _dropped.GetValueOrDefault(list) + 1;
        return true;
    }

    private FieldInfo[] FieldsOf(object value)
    {
        var type = value.GetType();
        if (!_fields.TryGetValue(type, out var fields))
        {
            fields = type.GetFields(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic);
            _fields.Add(type, fields = Array.FindAll(fields, field => IsChecked(field.FieldType)));
        }

        return fields;
    }
}
