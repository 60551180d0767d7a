namespace Pallmere.Game.World;

/// <summary>
/// Highlights what a blast would reach, and nothing else: a quest's target that lit up too would look as if it went.
/// </summary>
internal sealed class BlastRange(IInfoService info, IWorldObjectHighlightService highlights)
{
    /// <returns>Whether there is anything to blast.</returns>
    public bool Show(Cell center, Key dynamite)
    {
        HashSet<EntityId> inRange =
        [
            .. info.Stage.DynamiteInfo.FindObjectsInRange(info.Player.Stage.CurrentStage, center, dynamite)
                .Select(static hit => hit.EntityId),
        ];
        highlights.HighlightOnly(this, inRange);
        return inRange.Count > 0;
    }

    /// <summary>For dynamite that lies where it can't go off.</summary>
    public void ShowNothing() => highlights.HighlightOnly(this, new HashSet<EntityId>());

    public void Hide()
    {
        if (highlights.IsActive)
            highlights.HighlightOnly(this, null);
    }
}
