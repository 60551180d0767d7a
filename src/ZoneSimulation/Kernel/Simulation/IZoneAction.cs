namespace Modules.ZoneSimulation.Actions;

/// <summary>
/// A change of the zone. It knows the feature it belongs to, its time and, after it was executed, the random numbers that it has used.
/// </summary>
public interface IZoneAction
{
    DateTime ExecutionTime { get; set; }
    ZoneRandomState RngStateBefore { get; set; }
    ZoneRandomState RngStateAfter { get; set; }

    MainFeature FeatureMainType { get; }
    string? FeatureSubType { get; }

    void ExecuteOn(IZoneLocator locator);
}

/// <summary>An action of the player, which is sent to the server.</summary>
public interface ISinglePlayerAction : IZoneAction, IMessage;

/// <summary>An action that the server sends. It is never sent back.</summary>
public interface IMultiplayerAction : IZoneAction, IZoneExecutionTimeIgnore;

/// <summary>Marks actions that may be older than the last one.</summary>
public interface IZoneExecutionTimeIgnore;

public interface IZoneCheatAction : ISinglePlayerAction;

/// <summary>An action whose main feature depends on the current state.</summary>
public interface IZoneDynamicFeatureMainType
{
    MainFeature GetDynamicFeatureMainType(IZoneLocator locator);
}

/// <summary>An action whose sub-type depends on the current state.</summary>
public interface IZoneDynamicFeatureSubType
{
    string GetDynamicFeatureSubType(IZoneLocator locator);
}

/// <summary>An action that belongs to one type of item.</summary>
public interface IZoneFeatureItem
{
    Key FeatureItem { get; }
}
