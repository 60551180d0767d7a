namespace Pallmere.Game.People;

/// <summary>Passes the pointer's input on to the table. It is behind everything else on the screen.</summary>
public sealed class TableTouchArea : Component, IPressHandler
{
    public NpcGachaPackOpeningPackInput? Table { get; set; }

    public void OnPointerDown(PointerData pointer) => Table?.OnPointerDown(pointer);

    public void OnPointerUp(PointerData pointer) => Table?.OnPointerUp(pointer);
}
