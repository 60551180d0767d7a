/*
 * Runs one action at a time against the simulation and keeps track of which one is running.
 * ExecuteZoneAction refuses nesting, records the action in the CurrentZoneAction properties, lets
 * it work on this object, then writes the random state and, if required, the time to the player.
 * Feature code called meanwhile can ask the getters for the action's time and feature. The
 * properties are filled only for the duration of a run, so the getters throw outside one.
 */
namespace Modules.ZoneSimulation;

public sealed partial class ZoneSimulation
{
    /// <summary>
    /// Null means idle; RefuseNestedExecution relies on this.
    /// </summary>
    public Type? CurrentZoneActionType { get; private set; }

    public DateTime? CurrentZoneActionExecutionTime { get; private set; }

    public MainFeature? CurrentZoneActionFeatureMainType { get; private set; }

    public string? CurrentZoneActionFeatureSubType { get; private set; }

    /// <summary>
    /// Executes an action at once. An action that is refused isn't rolled back, so its logic must check everything before it changes
    /// anything.
    /// </summary>
    /// <exception cref="ZoneSimulationException">The rules don't allow the action, or another one is still executing.</exception>
    public void ExecuteZoneAction<T>(T zoneAction)
        where T : IZoneAction
    {
        // Stays before the try: inside it, a refused inner action would reach the finally and
        // clear the outer action's properties.
        RefuseNestedExecution(zoneAction.GetType());
        var randomState = RandomLogic.GetInternalState();
        try
        {
            // Inside the try because the dynamic feature lookups run code of the action, and a
            // throw there must still clear the properties.
            SetCurrentAction(zoneAction);
            UnveilLogic.PrepareCaches();
            zoneAction.ExecuteOn(this);

            // Reached only when ExecuteOn returns, so a failed action leaves the stored state as
            // it was.
            _container.Player.RngState = RandomLogic.GetInternalState();
            if (zoneAction.RequiresExecutionTimeCheck())
                _container.Player.LastActionExecutionTimeStamp = zoneAction.ExecutionTime;
        }
        catch
        {
            // The server is never told of this action, so its draws must not count.
            RandomLogic.SetInternalState(randomState);
            throw;
        }
        finally
        {
            ClearCurrentAction();
        }
    }

    public DateTime GetCurrentActionExecutionTime() =>
        CurrentZoneActionExecutionTime
        ?? throw new ZoneSimulationException("No ZoneAction is currently being executed. ExecutionTime is null.");

    /// <summary>
    /// A missing part leaves its side of the hyphen empty: no main type with subtype "A" gives
    /// "-A".
    /// </summary>
    public string GetCurrentZoneActionFeature() => $"{GetCurrentFeatureMainType()}-{CurrentZoneActionFeatureSubType}";

    public string GetCurrentFeatureMainType()
    {
        RefuseOutsideAction();
        return CurrentZoneActionFeatureMainType?.ToString() ?? "";
    }

    public string? GetCurrentFeatureSubType()
    {
        RefuseOutsideAction();
        return CurrentZoneActionFeatureSubType;
    }

    private void RefuseNestedExecution(Type type)
    {
        if (CurrentZoneActionType != null)
        {
            throw new ZoneSimulationException(
                $"Detected ZoneAction ({type.Name}) execution within the callstack of ZoneAction ({CurrentZoneActionType.Name}). "
                + "Did you send the ZoneAction in the callback of another ZoneEvent? Try to defer it one frame.");
        }
    }

    private void RefuseOutsideAction()
    {
        if (CurrentZoneActionExecutionTime == null)
            throw new ZoneSimulationException("No ZoneAction is currently being executed.");
    }

    /// <summary>
    /// The fixed values go in first, so a dynamic lookup can already use the getters. The main type
    /// is resolved before the subtype, whose lookup therefore sees the final main type.
    /// </summary>
    private void SetCurrentAction<T>(T zoneAction)
        where T : IZoneAction
    {
        CurrentZoneActionType = zoneAction.GetType();
        CurrentZoneActionExecutionTime = zoneAction.ExecutionTime;
        CurrentZoneActionFeatureMainType = zoneAction.FeatureMainType;
        CurrentZoneActionFeatureSubType = zoneAction.FeatureSubType;

        if (zoneAction is IZoneDynamicFeatureMainType mainType)
            CurrentZoneActionFeatureMainType = mainType.GetDynamicFeatureMainType(this);

        if (zoneAction is IZoneDynamicFeatureSubType subType)
            CurrentZoneActionFeatureSubType = subType.GetDynamicFeatureSubType(this);
    }

    private void ClearCurrentAction()
    {
        CurrentZoneActionType = null;
        CurrentZoneActionExecutionTime = null;
        CurrentZoneActionFeatureMainType = null;
        CurrentZoneActionFeatureSubType = null;
    }
}
