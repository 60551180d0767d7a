namespace Pallmere.Game.Farm;

/// <summary>A crate on deck with a mark for each request.</summary>
/// <param name="Anchor">The parent of the marks, over which the window shows its bubble.</param>
public sealed record FerryCrate(
    SceneObject Anchor, SceneObject Open, SceneObject Lid, SceneObject CompleteTick, SceneObject[] FillSlots, SceneObject[] FillSlotTicks)
{
    public void ShowLid(bool isClosed)
    {
        Lid.ActiveSelf = isClosed;
        Open.ActiveSelf = !isClosed;
    }

    public void Show(int requests, int filled)
    {
        for (var i = 0; i < FillSlots.Length; i++)
        {
            FillSlots[i].ActiveSelf = i < requests;
            FillSlotTicks[i].ActiveSelf = i < filled;
        }

        CompleteTick.ActiveSelf = filled >= requests;
        ShowLid(filled >= requests);
    }
}
