/*
 * Met while the harvest tool's active state equals the requested one.
 */
namespace Pallmere.Game.Story;

public sealed class HarvestToolCondition(bool toolActive)
    : StateCondition(game => game.CinematicCompanionService.GetHarvestToolIsActive() == toolActive);
