/*
 * Works the farm with the mouse: it sweeps tools over plots, starts recipes, places buildings and
 * delivers orders. Sweep and Build look at the place in the world first, while Make and FillOrder
 * go through a building's screen. Where the mouse can't do the job, Sweep hands the action to
 * DoUnseen and Build publishes it directly, and both count this against the limit Hidden.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

// This part uses fields, workshops and new buildings.
internal sealed partial class Hands
{
    /// <summary>Moves a tool over a plot. If something in front of the plot hides it, one of its neighbours is used.</summary>
    private IEnumerator Sweep(Key tool, IEntityReference deed)
    {
        var plot = deed.Id;
        // A plot without a production is to be sown, and one with a production is to be harvested.
        // Neighbours must be in the same state to stand in for it.
        var isBare = Zone.ProductionLogic.TryGetProduction(plot) is null;
        // False sorts before true, so the decided plot is tried first. A neighbour will do because
        // IsDone compares only the type of the action.
        foreach (var like in _player.EntitiesOf(_player.TypeOf(plot)).OrderBy(other => other != plot)
            .Where(other => Zone.ProductionLogic.TryGetProduction(other) is null == isBare
                && (isBare || Zone.CollectLogic.IsCollectable(other, Now, ignoreUnsupportedTypes: false))).ToList())
        {
            yield return _player.LookAt(_player.ObjectOf(like).Transform.Position);
            if (!_player.CanClick(like))
                continue;
            yield return _player.Sweep(tool, like);
            yield break;
        }

        // No candidate could be clicked, so the rules act on the decided plot itself.
        DoUnseen((IZoneAction)deed);
    }

    private IEnumerator Make(EntityId workshop, Key good)
    {
        yield return _player.Open<ProductionScreenView>(workshop);
        yield return _player.StartRecipe(good);
    }

    private IEnumerator Build(ZoneCreateBuildingAction plan)
    {
        var type = plan.ZoneType;
        var place = _player.MiddleOf(type, plan.X, plan.Y);
        yield return _player.LookAt(place);
        yield return _player.OpenBuildMenu(TabOf(type));
        yield return _player.Click(_player.CardOf(type).ItemButton);
        yield return _player.UntilOpen<ConfirmPanelView>();
        yield return _player.Wait(0.6f);
        if (!_player.Screen<ConfirmPanelView>().TickButton.Button.Interactable)
        {
            // If the game doesn't offer a place, the rules find one. Only the mode for placing adds a new building to the world by itself.
            yield return _player.Escape();
            Note(_hidden, Hidden, $"{DesignIds.NameOf(type)} finds no room");
            // The ids from before are taken away from those afterwards, which leaves the new
            // building for the event.
            var before = _player.EntitiesOf(type);
            _player.Publish(plan);
            _player.Publish(new WorldObjectsCreatedEvent(plan.StageId, _player.EntitiesOf(type).Except(before).ToHashSet(), false));
            yield break;
        }

        yield return _player.ConfirmPreview();
    }

    /// <summary>
    /// The first match wins, so a type with several of these archetypes goes to the earliest tab.
    /// Whatever matches nothing is looked for among the production buildings.
    /// </summary>
    private static MarketScreenView.TabType TabOf(Key type) =>
        Is(type, ZoneArchetype.Animals) ? MarketScreenView.TabType.Animals
        : Is(type, ZoneArchetype.FarmPlotType) ? MarketScreenView.TabType.Farms
        : Is(type, ZoneArchetype.Decoration) ? MarketScreenView.TabType.Decorations
        : type == LP_PlumTree ? MarketScreenView.TabType.FragmentBuildings
        : MarketScreenView.TabType.ProductionBuildings;

    private IEnumerator FillOrder(int slot)
    {
        // Single throws unless there is exactly one board. TryGoOn catches only
        // PlayFailedException, so this would end the test instead of counting as a slip.
        yield return _player.Click(_player.EntitiesOf(Orderboard).Single());
        yield return _player.UntilOpen<TaskboardView>();
        yield return _player.Wait(0.6f);
        yield return _player.Click(_player.Screen<TaskboardView>().Orders[slot].SceneObject);
        yield return _player.Wait(0.3f);
        yield return _player.Click(_player.Screen<TaskboardView>().DeliverButton);
        yield return _player.ClaimRewards();
    }
}
