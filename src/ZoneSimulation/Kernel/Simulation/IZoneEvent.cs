namespace Modules.ZoneSimulation.Events;

/// <summary>A message that tracking combines with the action that caused it. It is published while that action is running.</summary>
public interface IZoneEvent : IMessage;
