namespace Pallmere.Game.World;

/// <summary>Collects the patches that objects paint on the ground below them, and applies them once per frame.</summary>
public interface ISplatmapPatchService : IBaseService
{
    /// <param name="apply">Whether the patch is painted. If false, the ground gets its original look back.</param>
    SplatmapPatchService.PatchTask AddTask(SplatMapPatch patch, Vector3 position, int rotationStep, bool apply);

    void ReapplyAllPatches();

    void ClearTasks();
}

/// <summary>Asks every object that has patches to queue them again.</summary>
public readonly record struct ReapplySplatMapPatchEvent : IMessage;
