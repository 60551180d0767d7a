/*
 * Met while the main HUD has no level-up in its queue.
 */
namespace Pallmere.Game.Story;

[Spare]
public sealed class NoPendingLevelUpsCondition() : StateCondition(static game => !game.MainHudService.HasLevelUpQueued());
