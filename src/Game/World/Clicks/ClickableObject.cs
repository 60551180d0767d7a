/*
 * Keeps the callbacks that a click on a world object runs through the inherited Answer, and picks
 * the object that a ray hits first.
 */
namespace Pallmere.Game.World;

public sealed class ClickableObject : AbstractClickableObject
{
    private Action? _onClickAction;

    /// <summary>Returns the clickable object that a click along the ray hits first.</summary>
    public static ClickableObject? FindNearest(ReadOnlySpan<RayHit> hits, out float distance)
    {
        ClickableObject? nearest = null;
        distance = float.PositiveInfinity;
        foreach (var hit in hits)
        {
            // Hits may come in any order, so distances are compared. Inactive objects are skipped
            // and let the click reach what lies behind them.
            if (hit.Distance < distance && hit.Collider!.Get<ClickableObject>() is { Active: true } clickable)
            {
                nearest = clickable;
                distance = hit.Distance;
            }
        }

        return nearest;
    }

    public void RegisterOnClick(Action callback) => _onClickAction += callback;

    public void UnregisterFromClick(Action callback) => _onClickAction -= callback;

    public void OnPointerClick() => Answer(_onClickAction);
}
