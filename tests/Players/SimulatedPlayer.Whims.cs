namespace Pallmere.Design.Tests;

// The order of quests is the player's, and so is what he does before a quest asks for it.
public sealed partial class SimulatedPlayer
{
    private IZoneAction? _decision;
    private bool _onlyDecides;

    /// <summary>Each number takes the open quests in another order, and builds whatever can be paid. None keeps to the list.</summary>
    public int? Whim { get; init; }

    /// <summary>For one who plays by other means: what to do next. Null while there is nothing but to wait.</summary>
    public IZoneAction? Decide(DateTime now)
    {
        (Now, _decision, _onlyDecides) = (now, null, true);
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
