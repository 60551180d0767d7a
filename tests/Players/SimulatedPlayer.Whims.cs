namespace Pallmere.Design.Tests;

// This part changes the order of quests, and lets the player do things before a quest requires them.
public sealed partial class SimulatedPlayer
{
    private IZoneAction? _decision;
    private bool _onlyDecides;

    /// <summary>
    /// The seed for another order of the active quests. The player then also builds everything affordable. Without a seed, the player
    /// follows the list.
    /// </summary>
    public int? Whim { get; init; }

    /// <summary>Returns the next action without carrying it out, or null if the player can only wait.</summary>
    public IZoneAction? Decide(DateTime now)
    {
        Now = now;
        _decision = null;
        _onlyDecides = true;
        TakeTurn();
        return _decision;
    }

    private IEnumerable<EntityId> InOrderOfWhim(List<EntityId> quests) =>
        Whim is { } whim ? quests.OrderBy(quest => new Random(quest.Key ^ (whim << 20)).Next()) : quests;

    private void BuildEarly()
    {
        foreach (var landmark in Whim is null ? [] : game.VisualProgressionBuildingLogic.GetProgressableBuildings())
        {
            if (!_hasActed && game.UnlockLogic.IsEntityUnlocked(All(landmark).FirstOrDefault()))
                Raise(landmark);
        }
    }
}
