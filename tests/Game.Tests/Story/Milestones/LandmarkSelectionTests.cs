/*
 * Drives VisualProgressionUpgradeService with click events on the hub and reads the selected
 * landmark back after them.
 */
namespace Pallmere.Game.Tests;

public sealed class LandmarkSelectionTests : ObjectStage
{
    [Fact]
    public void A_landmark_stays_selected_over_a_click_on_another_object_but_not_on_the_ground()
    {
        // Writes the out argument through args[1]. The comparison with null is true for the value
        // just assigned, so only the key decides: the bakery is a progression building, while the
        // barn is not found.
        ZoneKeyLookUp.ArchetypeCache = Answers.Of<IGenericLookUpCache<Key, ZoneArchetype>>(
            ("TryGetValue", static args => (args[1] = ZoneArchetype.ProgressionBuilding) != null && args[0] is Key.PGB_Bakery));
        RulesSay(("Stage.ZoneType.TryGet", static args => (args[1] = Id.Equals(args[0]) ? Key.PGB_Bakery : Key.Barn) != null));
        var landmarks = new VisualProgressionUpgradeService { MessageHub = Hub, InfoService = Services.OfType<InfoService>().Last() };
        landmarks.Start();

        Hub.Publish(new ClickedOnWorldObjectEvent { ReferenceId = Id });
        Hub.Publish(new ClickedOnWorldObjectEvent { ReferenceId = new EntityId(43) });
        Assert.Equal(Key.PGB_Bakery, landmarks.GetSelectedBuilding());
        Hub.Publish(new ClickedOnGameWorldEvent(default, default));
        Assert.Equal(Key.None, landmarks.GetSelectedBuilding());
    }
}
