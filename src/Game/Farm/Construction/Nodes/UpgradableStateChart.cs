namespace Pallmere.Game.Farm;

/// <summary>Removes the object when the simulation converts it to another type or removes its entity.</summary>
public class UpgradableStateChart : BaseChoiceStateChart
{
    [Install] public IGameWorldReferenceService GameWorldReferenceService = null!;
    [Install] public IWorldAssetService WorldAssetService = null!;

    public required BaseStateChart Upgradable { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var upgradable = editor.State("UpgradableState").NestWithResult(Upgradable, success, fail);
        var destruction = editor.State("TriggerDestruction");
        Choose(init, "CanBeUpgraded", this.HasUpgrade, upgradable,
            editor.State("NotUpgradableState").NestWithResult(Upgradable, success, fail));
        // This message is handled a moment later, because the object's own action may have caused it.
        upgradable.EventDelayed<WorldObjectRemovedEvent>(IsCorrectEntity).Target(destruction);
        upgradable.Event<ZoneEntityConvertedEvent>(message => message.EntityId == EntityId).Target(destruction);
        destruction.Entry(TriggerDestruction);
    }

    private void TriggerDestruction()
    {
        if (!GameWorldReferenceService.TryGetWorldReference(EntityId, out _))
            return;
        WorldAssetService.UnregisterLoadedWorldObject(EntityId);
        MessageHub.Publish(new WorldObjectRemovedEvent(EntityId, WorldObject.ZoneType, Instant: false));
    }
}
