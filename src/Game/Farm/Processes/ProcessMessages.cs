/*
 * Defines the payloads by which listeners on the message hub learn that a timer or an activity has
 * ended. ProcessFinishNotifier chooses and fills many of them from the process id. Where it sets a
 * skip flag, true means that the process was skipped and false that its time ran out.
 */
namespace Pallmere.Game.Farm;

public readonly record struct FarmCropGrownEvent(EntityId EntityId, bool WasSkipped) : IMessage;

public readonly record struct TaskBoardSkipTimerExpiredEvent(EntityId EntityId, bool WasSkipped) : IMessage;

public readonly record struct BoatSkipTimerExpiredEvent(EntityId EntityId, bool WasSkipped) : IMessage;

/// <summary>
/// The notifier takes both EntityId and Good from the production data, not from the entity of the
/// process.
/// </summary>
public readonly record struct ProductionFinishedEvent(EntityId EntityId, Key Good, bool Skipped) : IMessage;

public readonly record struct AnimalProcessFinishedEvent(EntityId EntityId, bool WasSkipped) : IMessage;

public readonly record struct ConversionBuildingCooldownFinishedEvent(EntityId EntityId) : IMessage;

public readonly record struct StageCompleteTimerExpiredEvent(EntityId StageId) : IMessage;

/// <summary>
/// Identifies the NPC by its zone type, as there is no entity id in the message.
/// </summary>
public sealed record NpcRiftCooldownTimerExpiredEvent(Key NpcType) : IMessage;

public readonly record struct MerchantClosedEvent(EntityId EntityId) : IMessage;

public readonly record struct LimitedProductionBuildingFinishedEvent(EntityId EntityId) : IMessage;

/// <param name="EntityId">The entity for which videos are offered.</param>
public readonly record struct VideoAdCycleFinishedEvent(EntityId EntityId) : IMessage;

/// <inheritdoc cref="VideoAdCycleFinishedEvent"/>
public readonly record struct VideoAdCooldownFinishedEvent(EntityId EntityId) : IMessage;

public readonly record struct RiftSlotCooldownFinishedEvent(EntityId EntityId) : IMessage;

/// <summary>
/// Sent deferred, and only if an NPC is assigned to the home when its friendship production ends.
/// </summary>
public readonly record struct NpcHomeProductionReadyEvent(EntityId NpcHomeId) : IMessage;

public readonly record struct NpcHomeAssignmentTimerExpiredEvent(EntityId NpcHomeId) : IMessage;

public readonly record struct ConstructionFinishedEvent(EntityId EntityId, Key Building, bool Skipped) : IMessage;

/// <summary>Published when any scheduled event has ended.</summary>
public readonly record struct EventEndedGeneralEvent : IMessage;
