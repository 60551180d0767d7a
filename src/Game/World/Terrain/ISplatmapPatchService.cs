namespace Pallmere.Game.World;

/// <summary>Collects what objects paint on the ground under them, and applies it once a frame.</summary>
public interface ISplatmapPatchService : IBaseService
{
    /// <param name="apply">False gives the ground its first look back.</param>
    SplatmapPatchService.PatchTask AddTask(SplatMapPatch patch, Vector3 position, int rotationStep, bool apply);

    void ReapplyAllPatches();

    void ClearTasks();
}

/// <summary>Asks every object that has patches to queue them again.</summary>
public readonly record struct ReapplySplatMapPatchEvent : IMessage;
