namespace Modules.ZoneSimulation.Actions;

/// <summary>A change of the zone: what it is about, when it happens and, once executed, which random numbers it used.</summary>
public interface IZoneAction
{
    DateTime ExecutionTime { get; set; }
    ZoneRandomState RngStateBefore { get; set; }
    ZoneRandomState RngStateAfter { get; set; }

    MainFeature FeatureMainType { get; }
    string? FeatureSubType { get; }

    void ExecuteOn(IZoneLocator locator);
}

/// <summary>An action that the player starts. The server is told of it.</summary>
public interface ISinglePlayerAction : IZoneAction, IMessage;

/// <summary>An action that the server sends, and never gets back.</summary>
public interface IMultiplayerAction : IZoneAction, IZoneExecutionTimeIgnore;

/// <summary>Marks actions whose time may lie before that of the last one.</summary>
public interface IZoneExecutionTimeIgnore;

public interface IZoneCheatAction : ISinglePlayerAction;

/// <summary>An action whose main feature depends on the state that it meets.</summary>
public interface IZoneDynamicFeatureMainType
{
    MainFeature GetDynamicFeatureMainType(IZoneLocator locator);
}

/// <summary>An action whose sub-type depends on the state that it meets.</summary>
public interface IZoneDynamicFeatureSubType
{
    string GetDynamicFeatureSubType(IZoneLocator locator);
}

/// <summary>An action that is about one type of item.</summary>
public interface IZoneFeatureItem
{
    Key FeatureItem { get; }
}
