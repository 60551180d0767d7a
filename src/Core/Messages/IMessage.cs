namespace Com.Tarvosk.Core.Frontend.MessageHub;

/// <summary>Marks what can be published. A message reaches the subscribers of exactly the type it is published as.</summary>
public interface IMessage;
