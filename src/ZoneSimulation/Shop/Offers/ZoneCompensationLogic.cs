/*
 * Keeps records of removed resources and pays the player for them. AddCompensation appends a
 * record, GetCompensation works out its goods, and ClaimCompensation grants these and marks the
 * record as claimed. The records stay in player.CompensationState after the claim, which is how a
 * second claim is recognised.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Compensates the player once for what a migration of the state has removed.</summary>
public sealed class ZoneCompensationLogic(IZoneLocator locator, ICompensationDataResolver player)
    : ZoneLogic(locator), IZoneCompensationLogic
{
    /// <summary>
    /// Only the first record of an id decides, as in ClaimCompensation. A claimed first record
    /// therefore hides later ones.
    /// </summary>
    public bool HasCompensation(CompensationEnum compensationId) => GetRecords(compensationId) is [{ IsClaimed: false }, ..];

    public List<ZoneIntData> GetCompensation(CompensationEnum compensationId)
    {
        if (GetRecords(compensationId).FindAll(record => !record.IsClaimed) is not [var open, ..])
            throw Refusal($"No compensation found for id: {compensationId}");

        // Different removed items can turn into the same replacement, so the goods are gathered by
        // key.
        var sum = new Dictionary<Key, int>();
        foreach (var removed in open.RemovedResources ?? [])
        {
            if (GetCompensationFor(compensationId, removed.ZoneType, removed.Value) is { } replacement)
                sum.AddResource(replacement);
        }

        sum.AddResource(open.CompensatedResources ?? []);
        return sum.ToList();
    }

    public ZoneIntData? GetCompensationFor(CompensationEnum compensationId, Key resource, int amount)
    {
        if (compensationId != CompensationEnum.NpcGachaMigration1)
            throw new NotImplementedException($"{nameof(GetCompensationFor)} for id {compensationId} is not implemented");

        // With a rate of 2, 3 removed items give 6 films. A resource without a rate gives null,
        // and GetCompensation skips it.
        return GeneratedNpcGachaCompensation.FriendshipItemToFilm.TryGetValue(resource, out var rate)
            ? new ZoneIntData(Key.NpcGachaFilm, amount * rate)
            : null;
    }

    public void AddCompensation(CompensationEnum compensationId, List<ZoneIntData> removedResources, List<ZoneIntData> compensations) =>
        (player.CompensationState ??= []).Add(
            new() { CompensationId = compensationId, RemovedResources = removedResources, CompensatedResources = compensations });

    public void ClaimCompensation(CompensationEnum compensationId)
    {
        var records = player.CompensationState ?? throw Refusal("There is no compensation in player state");
        // An id without a record is ignored, unlike a missing list or a claimed record, which are
        // refused.
        if (!records.TryFindIndex(record => record.CompensationId == compensationId, out var index))
            return;

        if (records[index].IsClaimed)
            throw Refusal($"Try to claim already claimed compensation {compensationId}");

        // Must come before the record is marked, because GetCompensation looks only at unclaimed
        // records. A grant that throws also leaves the record open.
        GrantLoot(EntityId.Invalid, GetCompensation(compensationId));
        records[index] = records[index] with { IsClaimed = true };
    }

    private List<ZoneCompensationState> GetRecords(CompensationEnum compensationId) =>
        player.CompensationState?.FindAll(record => record.CompensationId == compensationId) ?? [];
}
