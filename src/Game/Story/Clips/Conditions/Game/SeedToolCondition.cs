/*
 * Met while the seed tool's active state equals the requested one.
 */
namespace Pallmere.Game.Story;

public sealed class SeedToolCondition(bool toolActive)
    : StateCondition(game => game.CinematicCompanionService.GetSeedToolIsActive() == toolActive);
