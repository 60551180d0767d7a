namespace Modules.ZoneSimulation.Logic.Collections.SingleContainers;

public interface IModifiable
{
    /// <summary>Changed since it was last marked clean.</summary>
    bool IsDirty { get; }
}

/// <summary>Lets a saving layer write only what changed.</summary>
public interface IPersistentMember : IModifiable
{
    void SetClean();

    object GetSerializableValue();
}
