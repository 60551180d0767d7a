/*
 * Decides from the position of a chart's object whether rift or main energy applies, so that the
 * key, the provider and the published event agree with each other.
 */
namespace Pallmere.Game.Goods;

internal static class EnergyNodeExtensions
{
    public static bool IsInRift(this BaseStateChart node) =>
        node.InfoService.Player.RiftInfo.IsEntityInProceduralStage(node.WorldObject.EntityId);

    /// <summary>Returns the kind of energy that working on the object needs.</summary>
    public static Key EnergyType(this BaseStateChart node) =>
        node.IsInRift() ? Key.RiftEnergy : Key.Energy;

    /// <inheritdoc cref="EnergyType"/>
    public static IZoneEnergyProvider EnergyInfo(this BaseStateChart node) =>
        node.IsInRift() ? node.InfoService.Player.RiftEnergy : node.InfoService.Player.Energy;

    /// <summary>
    /// The event carries the energy kind, which is worked out now, before the deferred delivery.
    /// </summary>
    public static void PublishEnergyIsZero(this BaseStateChart node) =>
        node.MessageHub.PublishDeferred(new ZoneEnergyIsZeroEvent(node.EnergyType()));
}
