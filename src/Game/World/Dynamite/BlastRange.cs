namespace Pallmere.Game.World;

/// <summary>Highlights what a blast would reach.</summary>
internal sealed class BlastRange(IInfoService info, IWorldObjectHighlightService highlights)
{
    private HashSet<EntityId> _inRange = [];

    /// <returns>Whether there is anything to blast.</returns>
    public bool Show(Cell center, Key dynamite)
    {
        Become(
            [.. info.Stage.DynamiteInfo.FindObjectsInRange(info.Player.Stage.CurrentStage, center, dynamite)
                .Select(static hit => hit.EntityId)]);
        return _inRange.Count > 0;
    }

    public void Hide()
    {
        if (highlights.IsActive)
            Become([]);
    }

    private void Become(HashSet<EntityId> inRange)
    {
        foreach (var left in _inRange.Except(inRange))
            highlights.RemoveHighlight(left);
        foreach (var entered in inRange.Except(_inRange))
            highlights.HighlightWorldObject(entered);
        _inRange = inRange;
    }
}
