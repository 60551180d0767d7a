namespace Pallmere.Game.Farm;

/// <summary>Reports clicks on the button beside it even while it is disabled, so that the player can be told why.</summary>
public sealed class ConfirmPanelTickButton : Component, IClickHandler
{
    public Button Button => field ??= Get<Button>()!;

    public Signal OnClickIgnoreInteractable { get; } = new();

    public void OnPointerClick(PointerData pointer)
    {
        if (pointer.IsPrimary)
            OnClickIgnoreInteractable.Raise();
    }
}
