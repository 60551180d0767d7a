namespace Modules.ZoneSimulation.Events;

/// <summary>A fact that tracking pairs with the action that caused it. It is published while that action still runs.</summary>
public interface IZoneEvent : IMessage;
