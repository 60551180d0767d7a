namespace Pallmere.Game.Story;

/// <summary>Met if no event of a certain kind is active, such as the chest event or the Corn Maze.</summary>
[Spare]
public sealed class EventNotActiveCondition(Func<IZonePlayerInfo, DateTime, bool> isRunning)
    : StateCondition(game => !isRunning(game.Player, game.Now));
