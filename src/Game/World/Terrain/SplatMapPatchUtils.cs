namespace Pallmere.Game.World;

public static class SplatMapPatchUtils
{
    /// <summary>Returns the part of a map that all the tasks together change.</summary>
    /// <param name="resultPatchAreas">Receives one area for each task. A cancelled task has an empty area.</param>
    public static TexelArea GetUpdateAreas(
        IReadOnlyList<SplatmapPatchService.PatchTask> tasks, Rect worldSpaceMapRect, int splatMapResolutionX, int splatMapResolutionY,
        List<TexelArea> resultPatchAreas)
    {
        var scale = new Vector2(splatMapResolutionX, splatMapResolutionY) / worldSpaceMapRect.Size;
        var all = default(TexelArea);
        resultPatchAreas.Clear();
        foreach (var task in tasks)
        {
            resultPatchAreas.Add(task.Active ? AreaOf(task, worldSpaceMapRect.Min, scale) : default);
            all = all.Union(resultPatchAreas[^1]);
        }

        return all.Intersect(new TexelArea(0, 0, splatMapResolutionX, splatMapResolutionY));
    }

    /// <summary>Returns the texel of the patch that covers a texel of the map.</summary>
    public static (int X, int Y) SplatToPatchPosition(int splatX, int splatY, TexelArea patchArea, int rotationStep)
    {
        var x = splatX - patchArea.X;
        var y = splatY - patchArea.Y;
        return rotationStep switch
        {
            1 => (patchArea.Height - 1 - y, x),
            2 => (patchArea.Width - 1 - x, patchArea.Height - 1 - y),
            3 => (y, patchArea.Width - 1 - x),
            _ => (x, y),
        };
    }

    private static TexelArea AreaOf(SplatmapPatchService.PatchTask task, Vector2 corner, Vector2 scale)
    {
        var patch = task.Patch;
        var (width, height) = task.RotationStep % 2 == 1 ? (patch.ResolutionY, patch.ResolutionX) : (patch.ResolutionX, patch.ResolutionY);
        var middle = (new Vector2(task.Position.X, task.Position.Z) - corner) * scale;
        return new TexelArea((int)(middle.X - 0.5f * width), (int)(middle.Y - 0.5f * height), width, height);
    }
}
