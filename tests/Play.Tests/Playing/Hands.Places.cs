/*
 * Claims and pays for quests, works on objects in the world, and handles building sites, landmarks
 * and animal encounters. Claim and Pay share OpenQuests, which brings the overview up and centres
 * one quest, and then CardOf, which finds its card. Work and Mend turn the camera to their object
 * first. Work repeats its click until IsDone reports the decided action, while the others click
 * through a fixed order of screens and leave that check to Do.
 */
using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

// This part uses quests, journeys and objects in the world.
internal sealed partial class Hands
{
    private IEnumerator Claim(EntityId quest)
    {
        yield return OpenQuests(quest);
        yield return _player.Click(CardOf(quest).ClaimReward);
    }

    private IEnumerator Pay(EntityId goal)
    {
        // The action names only the goal, but the cards are listed by quest.
        var quest = Zone.Quests.GetQuestIdOfCondition(goal);
        yield return OpenQuests(quest);
        yield return _player.Click(CardOf(quest).ItemButton);
        yield return _player.UntilOpen<QuestDetailsView>();
        yield return _player.Wait(0.5f);
        yield return _player.Click(_player.Screen<QuestDetailsView>().RowOf(goal).PayButton);
    }

    private IEnumerator OpenQuests(EntityId quest)
    {
        // A dialog can begin first.
        while (!_player.IsOpen<QuestOverviewView>())
        {
            yield return BackToHud();
            // The button can be missing if something opened after BackToHud, and then the loop
            // simply goes round again.
            if (_player.IsOpen<QuestHUDButton>())
                yield return _player.Click<QuestHUDButton>("Root");
            yield return _player.Wait(0.5f);
        }

        // Needs the open overview. It brings the quest's card into view, and the pause lets the
        // list come to rest before the click.
        _player.Publish(new CenterQuestViewEvent(quest));
        yield return _player.Wait(0.6f);
    }

    private QuestOverviewItem CardOf(EntityId quest)
    {
        var cards = _player.Screen<QuestOverviewView>().Cards;
        // TryGoOn notes this exception as a slip, so play goes on with the next decision unless
        // the limit Slips is exceeded.
        return cards.FirstOrDefault(card => card.QuestId == quest) ?? throw new PlayFailedException(
            $"{Zone.Quests.GetName(quest)} is missing among {string.Join(", ", cards.Select(card => Zone.Quests.GetName(card.QuestId)))}.");
    }

    /// <summary>
    /// Clicks an object once for the price, if there is one, and once for the work. The farmer may have a long way to walk.
    /// </summary>
    private IEnumerator Work(IEntityReference deed)
    {
        var subject = deed.Id;
        // The rules can know an object before its view is loaded, and the camera and the click
        // need the view.
        yield return _player.Until(() => _player.Services.GameWorldReferenceService.TryGetWorldReference(subject, out var found)
            && found.IsViewLoaded, what: $"{DesignIds.NameOf(_player.TypeOf(subject))} to appear");
        yield return _player.LookAt(_player.ObjectOf(subject).Transform.Position);
        if (!_player.CanClick(subject))
        {
            // A tall object is in front of it, which a player would clear first.
            DoUnseen((IZoneAction)deed);
            yield break;
        }

        // If there is a price, the first click pays and leaves IsDone false, and the second does
        // the work and ends the loop. Three clicks are the limit.
        for (var click = 0; click < 3 && !IsDone; click++)
        {
            yield return _player.Click(subject);
            yield return _player.Wait(0.6f);
            // An empty queue in the main HUD means that the last click has run its course, even if
            // the action didn't come, so another click can follow.
            yield return _player.Until(
                () => IsDone || (_player.IsInMainHud && !_player.Services.InteractionQueueService.HasQueuedInteractions()),
                what: $"{DesignIds.NameOf(_player.TypeOf(subject))} to be dealt with");
        }
    }

    private IEnumerator BuildStep(EntityId site)
    {
        yield return _player.Click(site);
        yield return _player.UntilOpen<BuildingStagesScreen>();
        yield return _player.Wait(1);
        yield return _player.Click(_player.Screen<BuildingStagesScreen>().Card.CompleteStageButton);
    }

    private IEnumerator Mend(Key landmark)
    {
        var subject = _player.EntitiesOf(landmark).Single();
        yield return _player.LookAt(_player.ObjectOf(subject).Transform.Position);
        yield return _player.Wait(0.5f);
        var bubble = (VisualProgressionBubbleView)_player.BubbleOf(
            subject, GameWorldOverlayService.GameWorldOverlayType.VisualProgressionBuildingBubble)!;
        // If one of the two views is already running, the bubble is open and isn't clicked again.
        if (!bubble.UnlockView.IsRunning && !bubble.UpgradeView.IsRunning)
        {
            // A notification can cover the bubble for a moment.
            for (var moment = 0; moment < 50 && !Player.IsHit<Control>(bubble.Button.SceneObject); moment++)
                yield return _player.Wait(0.1f);
            yield return _player.Click(bubble.Button);
        }

        yield return _player.Wait(1.2f);
        // A landmark at level 0 is still locked and is paid for in the unlock view; from level 1
        // on, the upgrade view has the button.
        var pay = Zone.VisualProgressionBuildingLogic.GetLevel(landmark) == 0
            ? bubble.UnlockView.UnlockButton : bubble.UpgradeView.SubmitButton;
        yield return _player.Until(() => Player.Reachable.Contains(pay), what: "the landmark's button");
        yield return _player.Click(pay);
        // The step goes on after the click, and the next decision should see the landmark when it
        // is finished.
        yield return _player.Until(() => !Zone.VisualProgressionBuildingLogic.HasPendingUpgradeStep());
    }

    private IEnumerator Spin(EntityId fox)
    {
        yield return _player.Click(fox);
        yield return _player.UntilOpen<AnimalEncounterScreen>();
        yield return _player.Wait(1);
        yield return _player.Click<AnimalEncounterScreen>("SpinButton");
        // Gives the spin time to play out before control returns to Do.
        yield return _player.Wait(2.7f);
    }
}
