/*
 * Wraps an action as a message, so that subscribers receive the action itself.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ExecutedZoneActionEvent(IZoneAction Action) : IMessage;
