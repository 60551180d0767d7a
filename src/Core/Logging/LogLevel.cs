namespace Com.Tarvosk.Core.Frontend.Logger;

public enum LogLevel
{
    Verbose = 0,
    Log = 1,
    Info = 2,
    Warning = 3,
    Error = 4,
    Exception = 5,
}
