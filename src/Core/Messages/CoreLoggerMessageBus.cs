namespace Com.Tarvosk.Core.Frontend.MessageHub;

[LoggerTag]
public enum CoreLoggerMessageBus
{
    MessageBus_General = 0,
}
