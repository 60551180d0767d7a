/*
 * Extends the overlay nodes with a bubble type that must be set on creation.
 */
namespace Pallmere.Game.World;

using static GameWorldOverlayService;

public abstract class BaseShowOverlayStateChart : BaseOverlayStateChart
{
    public required GameWorldOverlayType OverlayType { get; init; }
}
