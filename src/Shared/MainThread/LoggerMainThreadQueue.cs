namespace Com.Tarvosk.Core.Frontend.MainThreadQueue;

[LoggerTag]
public enum LoggerMainThreadQueue
{
    MainThreadQueue_Service = 0,
}
