namespace Com.Tarvosk.Core.Frontend.MessageHub;

public sealed class CoreMessageHubMainChannel : CoreDefaultChannel, IMessageHubMainChannel;
