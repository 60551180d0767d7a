using System.Collections.Concurrent;

namespace Com.Tarvosk.Core.Frontend.Logger;

public static partial class CoreLogger
{
    // The handlers by the interface of their level. Lists are replaced instead of changed, because any thread may be logging. The list of a
    // level stays when its handlers are gone.
    private static readonly ConcurrentDictionary<Type, ICoreLoggerHandlerBase[]> Handlers = new();

    /// <summary>Registers the handler for every level that it implements.</summary>
    /// <returns>False if each level already has a handler of the same class.</returns>
    public static bool AddHandler<T>(T loggerHandler) where T : ICoreLoggerHandlerBase =>
        AddIfTaken<ICoreLoggerHandlerVerbose>(loggerHandler)
        | AddIfTaken<ICoreLoggerHandlerLog>(loggerHandler)
        | AddIfTaken<ICoreLoggerHandlerInfo>(loggerHandler)
        | AddIfTaken<ICoreLoggerHandlerWarning>(loggerHandler)
        | AddIfTaken<ICoreLoggerHandlerError>(loggerHandler)
        | AddIfTaken<ICoreLoggerHandlerException>(loggerHandler);

    /// <summary>Registers the handler for one level, named by its interface.</summary>
    public static bool AddPartialHandler<T>(T loggerHandler) where T : ICoreLoggerHandlerBase
    {
        var handlers = Handlers.GetOrAdd(typeof(T), []);
        if (handlers.Any(other => other.GetType() == loggerHandler.GetType()))
            return false;
        Handlers[typeof(T)] = [.. handlers, loggerHandler];
        return true;
    }

    /// <summary>Whether any level of T has ever had a handler.</summary>
    public static bool HasHandler<T>() where T : ICoreLoggerHandlerBase =>
        Handlers.Keys.Any(level => level.IsAssignableFrom(typeof(T)));

    public static void RemoveAllHandlers() => Handlers.Clear();

    public static bool RemoveHandler(ICoreLoggerHandlerBase loggerHandler) => RemoveHandler(loggerHandler.GetType());

    public static bool RemoveHandler(Type type)
    {
        var removed = false;
        foreach (var (level, handlers) in Handlers)
        {
            var left = Array.FindAll(handlers, handler => handler.GetType() != type);
            removed |= left.Length < handlers.Length;
            Handlers[level] = left;
        }
        return removed;
    }

    private static bool AddIfTaken<TLevel>(ICoreLoggerHandlerBase loggerHandler) where TLevel : ICoreLoggerHandlerBase =>
        loggerHandler is TLevel handler && AddPartialHandler(handler);

    private static ICoreLoggerHandlerBase[] HandlersOf<TLevel>() => Handlers.GetValueOrDefault(typeof(TLevel), []);
}
