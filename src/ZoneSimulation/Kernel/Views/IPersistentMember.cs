namespace Modules.ZoneSimulation.Logic.Collections.SingleContainers;

public interface IModifiable
{
    /// <summary>Whether the object has changed since it was last marked as clean.</summary>
    bool IsDirty { get; }
}

/// <summary>Lets the code that saves write only what has changed.</summary>
public interface IPersistentMember : IModifiable
{
    void SetClean();

    object GetSerializableValue();
}
