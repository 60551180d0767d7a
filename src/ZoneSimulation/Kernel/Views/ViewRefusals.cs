namespace Modules.ZoneSimulation.Logic.Collections;

/// <summary>The exceptions of views for keys that are missing or exist already.</summary>
internal static class ViewRefusals
{
    public static ZoneSimulationException NotFound<TDataType, TKeyType>(TKeyType key) =>
        new($"Can not find {typeof(TDataType).Name} to {typeof(TKeyType).Name}: {TextOf(key)}");

    public static ZoneSimulationException AlreadyExists<TDataType>(object id) =>
        new($"Cannot add {typeof(TDataType).Name} with id: {TextOf(id)}, because it already exists");

    public static ZoneSimulationException NothingToRemove<TDataType>(object id) =>
        new($"Cannot remove {typeof(TDataType).Name} with id: {TextOf(id)}, because it does not exists");

    public static ZoneSimulationException NothingToReplace<TDataType>(object id) =>
        new($"Could not find: {typeof(TDataType).Name} with id: {TextOf(id)}");

    public static ZoneSimulationException OtherKey<TDataType>(object key, object ownKey) =>
        new($"Cannot store {typeof(TDataType).Name} with id: {TextOf(ownKey)} as {TextOf(key)}");

    public static ZoneSimulationException NoContainer<TContainerKey>(TContainerKey containerKey) =>
        new($"ContainerKey {containerKey} not found in CompositeResolver");

    /// <summary>Types are written with their names in the design data, which knows more of them than this build.</summary>
    public static string? TextOf(object? key) => key is Key type ? GameEnum.GetName(type) : key?.ToString();
}
