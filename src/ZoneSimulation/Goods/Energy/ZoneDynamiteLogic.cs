/*
 * Works out which obstacles a blast hits and how much each takes, then applies it. PlanBlast finds
 * the targets, sorts them, shares out the energy and checks that each hit is allowed. Only then
 * does UseDynamite take the payment and let Explode carry out the hits. One overload is paid with
 * a dynamite item, the other with hard currency for dynamite that stands in the world.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>A blast does the work of a fixed amount of energy on the obstacles around it, beginning with the nearest.</summary>
public sealed class ZoneDynamiteLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneDynamiteLogic
{
    private const Include Targets = Include.PrePlacedAndUnveiled | Include.ResourceFactoryItems;

    public int GetHardCurrencyCost(EntityId entityId) => Design.Dynamite.Get(TypeOf(entityId)).HardCurrencyCosts;

    public bool HasEnoughHardCurrency(EntityId entityId) => Locator.HardCurrencyLogic.GetAmount() >= GetHardCurrencyCost(entityId);

    public List<AffectedObjectData> FindObjectsInRange(EntityId stageId, Cell centerCell, Key dynamiteType)
    {
        // The remaining energy is looked up only for objects with a cell in range, and DamageTaken
        // stays 0 until CalculateDamage.
        var radius = Design.Dynamite.Get(dynamiteType).Radius;

        // The query returns the fruit of all stages.
        return
        [
            .. Locator.EntityQuery.GetAll(Targets, stageId, id => IsValidTarget(id) && Locator.LocationLogic.GetStageId(id) == stageId)
                .Select(id => CalculateRangeData(centerCell, id, radius))
                .Where(target => target.CellsInRange > 0)
                .Select(target => target with { MaxDamage = Locator.EnergyLogic.GetRemainingEnergyInvestment(target.EntityId) }),
        ];
    }

    public void UseDynamite(Key dynamiteType, EntityId stageId, Cell centerCell)
    {
        // Planning comes before the deduction, so a refused blast costs nothing. One that hits
        // nothing still uses up the dynamite.
        var hits = PlanBlast(dynamiteType, stageId, centerCell);
        Locator.ItemLogic.Deduct(dynamiteType, 1, useHardCurrency: false);
        Explode(dynamiteType, stageId, hits);
    }

    public void UseDynamite(EntityId entity)
    {
        if (Locator.EntityQuery.DoesNotExists(entity, Has.LocationState))
            throw Refusal($"Can't detonate {NameOf(entity)}, because it is not in the world");

        var type = TypeOf(entity);
        var stageId = Locator.LocationLogic.GetStageId(entity);
        var hits = PlanBlast(type, stageId, Locator.LocationLogic.GetCellFromEntity(entity));

        Locator.ItemLogic.Deduct(Key.HardCurrency, GetHardCurrencyCost(entity), useHardCurrency: true);
        Explode(type, stageId, hits);
        // Removed last, because its type, stage, cell and price are read from it above.
        Locator.UnveilLogic.RemoveEntity(entity);
    }

    private List<AffectedObjectData> PlanBlast(Key dynamiteType, EntityId stageId, Cell centerCell)
    {
        var hits = FindObjectsInRange(stageId, centerCell, dynamiteType);

        // Equally near objects are sorted by id, because the order of the query can change when a game is loaded.
        hits.Sort((a, b) => (a.MinDistance, a.EntityId).CompareTo((b.MinDistance, b.EntityId)));
        CalculateDamage(hits, budget: Design.Dynamite.Get(dynamiteType).EnergyDamage);
        // Untouched objects must go, since a target that needs 0 would otherwise have DamageTaken
        // equal to MaxDamage and count as finished in Damage.
        hits.RemoveAll(hit => hit.DamageTaken == 0);

        foreach (var hit in hits)
            Locator.EnergyLogic.EnsureInvestable(hit.EntityId, hit.DamageTaken);

        return hits;
    }

    /// <summary>Distributes the damage in rounds. In each round, an object takes one point for each of its cells in the blast.</summary>
    private static void CalculateDamage(List<AffectedObjectData> hits, int budget)
    {
        // With a budget of 10, A needs 5 with 2 cells in range and B needs 9 with 3. Two rounds
        // deal 2 and 3 each, so the blast ends with A at 4 and B at 6. As each target has a cell
        // in range, every round uses some budget and the loop ends.
        while (budget > 0 && hits.Exists(hit => hit.DamageTaken < hit.MaxDamage))
        {
            for (var i = 0; i < hits.Count; i++)
            {
                var damage = Math.Clamp(hits[i].MaxDamage - hits[i].DamageTaken, 0, Math.Min(budget, hits[i].CellsInRange));
                hits[i] = hits[i] with { DamageTaken = hits[i].DamageTaken + damage };
                budget -= damage;
            }
        }
    }

    private void Explode(Key dynamiteType, EntityId stageId, List<AffectedObjectData> hits)
    {
        // An earlier hit may complete a quest that removes later targets.
        foreach (var hit in hits)
        {
            if (Locator.EntityQuery.Exists(hit.EntityId, Targets))
                Damage(hit);
        }

        Locator.QuestSystems.ActionPerformed(Key.QuestActionUseDynamite, dynamiteType, stageId, EntityId.Invalid, 1);
    }

    private void Damage(AffectedObjectData hit)
    {
        if (ZoneKeyLookUp.HasArchetypeType(TypeOf(hit.EntityId), ZoneArchetype.EnergyConstructionType))
        {
            // The result decides whether the construction is removed, and unlike other obstacles
            // it doesn't count as collectable.
            if (Locator.EnergyConstructionLogic.ReduceObjectEnergy(hit.EntityId, hit.DamageTaken))
                Locator.CollectLogic.OnObjectRemoved(hit.EntityId, isCollectable: false);

            return;
        }

        Locator.EnergyLogic.ReduceObjectEnergy(hit.EntityId, hit.DamageTaken);
        // MaxDamage is what the object needed before the blast, so equality means that nothing
        // remains to be invested.
        if (hit.DamageTaken == hit.MaxDamage)
            Locator.CollectLogic.OnObjectRemoved(hit.EntityId, isCollectable: true);
    }

    private bool IsValidTarget(EntityId entityId)
    {
        // A construction takes damage only while it is being built, and only in a step that allows
        // dynamite.
        var takesDamage = ZoneKeyLookUp.GetArchetype(TypeOf(entityId)) switch
        {
            ZoneArchetype.Collectable or ZoneArchetype.ResourceFactoryCollectableType => true,
            ZoneArchetype.EnergyConstructionType =>
                Locator.ConstructionLogic.IsUnderConstruction(entityId)
                && Locator.EnergyConstructionLogic.CanUseDynamiteForCurrentEnergyConstructionStep(entityId),
            _ => false,
        };
        return takesDamage && Locator.UnlockLogic.IsEntityUnlocked(entityId);
    }

    /// <summary>Measures the distance. A cell exactly at the radius isn't reached.</summary>
    private AffectedObjectData CalculateRangeData(Cell center, EntityId target, int radius)
    {
        var footprint = Design.Footprints.Get(TypeOf(target));
        var rotation = Locator.LocationLogic.GetRotation(target, ZoneLocationLogic.RotationType.Footprint);
        var (width, height) = GridUtils.GetRotatedFootprint(footprint.GridSizeX, footprint.GridSizeY, rotation);
        // Shifted so that the blast lies at 0, 0 and the coordinates below are offsets from it.
        var corner = Locator.LocationLogic.GetCellFromEntity(target).ApplyOffset(-center.X, -center.Y);

        var minDistance = int.MaxValue;
        var cellsInRange = 0;
        for (var x = corner.X; x < corner.X + width; x++)
        {
            for (var y = corner.Y; y < corner.Y + height; y++)
            {
                // Squared distances are compared with the squared radius, which needs no root. At
                // radius 2, the offset 1, 1 gives 2 and is reached, while 2, 0 gives 4 and isn't.
                var distance = x * x + y * y;
                minDistance = Math.Min(minDistance, distance);
                cellsInRange += distance < radius * radius ? 1 : 0;
            }
        }

        return new AffectedObjectData(target, minDistance, cellsInRange, DamageTaken: 0, MaxDamage: 0);
    }
}
