namespace Com.Tarvosk.Core.Frontend.MessageHub;

/// <summary>Marks a type that can be published. A message only reaches subscribers of exactly the type as which it is published.</summary>
public interface IMessage;
