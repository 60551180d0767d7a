namespace Pallmere.Game.World;

/// <summary>
/// Highlights the objects that an explosion would reach, and nothing else. If the target of a quest were highlighted too, the player would
/// think that it will be cleared.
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

    /// <summary>Highlights nothing. It is used while the dynamite is at a place where it can't be lit.</summary>
    public void ShowNothing() => highlights.HighlightOnly(this, new HashSet<EntityId>());

    public void Hide()
    {
        if (highlights.IsActive)
            highlights.HighlightOnly(this, null);
    }
}
