/*
 * Lets callers switch stages and rebuild world objects without knowing the concrete editor.
 */
namespace Pallmere.Shared.World;

public abstract class AbstractStageEditor : Component
{
    public Action? OnWorldObjectsUpdated;

    public abstract void RecreateWorldObjects();

    public abstract void RequestUpdateWorldObjects();

    public abstract bool SetStage(EntityId stageId);
}
