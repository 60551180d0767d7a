namespace Com.Tarvosk.Core.Frontend.MessageHub;

public sealed class ChannelDoesNotExistsException(int channel)
    : SystemException($"Channel: {channel} is not registered yet. Call RegisterChannel(\"{channel}\") first!");

public sealed class ChannelAlreadyAddedException(string channel)
    : Exception($"Channel {channel} is already added to the messageHub");

public sealed class MissingSubscriptionException(Type subscriber, Type message)
    : Exception($"Instance of {subscriber.Name} is not subscribed to {message.Name}");

public sealed class SubscriberException(Type message, Exception error, string publishCallStack)
    : Exception($"Published message {message} has thrown an {error.GetType()} exception.\n Publish call-stack: \n{publishCallStack}\n\n"
        + $" Inner Exception Message: {error.Message}\n");
