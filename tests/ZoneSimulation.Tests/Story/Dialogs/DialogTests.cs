/*
 * Checks which dialog is shown next and which dialogs count as read. Dialogs are scheduled through
 * Say under an id that can also be a quest's id, and that link lets the dialog logic hold back the
 * words of a quest tied to a new level. Removing a dialog by its id moves the queue on.
 */
using Modules.ZoneSimulation.Actions.Cinematic;
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Story.StoryWorld;

namespace Pallmere.ZoneSimulation.Tests.Story;

public class DialogTests
{
    private readonly StoryWorld _game = new();

    [Fact]
    public void Dialogs_wait_in_order_and_empty_ones_not_at_all()
    {
        Say(B);
        Say(A, "Hello");
        Say(A, "Goodbye");

        // Nothing is scheduled under C, so this must leave the queue alone. The next line removes
        // only the first of the two dialogs of A.
        _game.World.Execute(new ZoneRemoveDialogAction { Id = C });
        _game.World.Execute(new ZoneRemoveDialogAction { Id = A });

        Assert.Equal("Goodbye", _game.Zone.DialogLogic.GetPendingDialog().Chapter.Messages[0].Text);
    }

    [Fact]
    public void The_words_of_a_new_level_wait_until_the_player_knows_of_the_level()
    {
        _game.Quest(A).Quest(B);
        _game.Story.LevelReachedTrigger.Add(new() { QuestId = A, Level = 2 });
        Say(A, "There is more to do now");
        Say(B, "Well done");
        _game.Do(static zone => zone.LevelXpLogic.UnconfirmedLevelUps.Add(2));

        // The dialog of A was scheduled first but belongs to level 2, which is still unconfirmed,
        // so B overtakes it.
        Assert.Equal(B, NextDialog());
        _game.World.Execute(new ZoneRemoveDialogAction { Id = B });
        Assert.Equal(EntityId.Invalid, NextDialog());
        _game.Do(static zone => zone.LevelXpLogic.UnconfirmedLevelUps.Clear());
        Assert.Equal(A, NextDialog());

        EntityId NextDialog() => _game.Zone.DialogLogic.TryGetDialogOn(Home, out var next) ? next.Id : EntityId.Invalid;
    }

    [Fact]
    public void A_dialog_that_was_read_in_one_stage_is_read_everywhere()
    {
        var read = new ZoneMarkNpcDialogAsShownAction { DialogKey = Key.Wheat };
        _game.Visit(Forest);
        _game.World.Execute(read);
        _game.Visit(Home);

        Assert.Equal((true, false), (_game.Zone.NpcDialog.WasShown(Key.Wheat), _game.Zone.NpcDialog.WasShown(Key.Corn)));

        // The record made in the forest already covers this dialog, so reading it again at home
        // must not store a second one.
        _game.World.Execute(read);
        Assert.Empty(_game.World.Home.NpcDialogData);
    }

    private void Say(EntityId id, params List<string> lines) => _game.Do(zone =>
        zone.DialogLogic.ScheduleDialog(id, new() { Messages = lines.Select(line => new ZoneDialogMessage { Text = line }) }));
}
