/*
 * Checks which object is selected, which ones are highlighted and what ends a selection. Both
 * services are real and talk through Hub, where the test listens and writes each change into one
 * list as a short text. The tests call the services or publish a message and then compare that
 * list or ask for the state.
 */
using Modules.GameEnums;
using Modules.ZoneSimulation.Events;
using Modules.ZoneSimulation.Ids;

namespace Pallmere.Game.Tests;

public sealed class SelectionTests : WorldStage
{
    private readonly EntityId _barn = new(1);
    private readonly EntityId _mill = new(2);
    /// <summary>
    /// "+1" means that object 1 was selected, "-1" that it was deselected, and "1True" or "1False"
    /// that its highlight went on or off.
    /// </summary>
    private readonly List<string> _story = [];
    private readonly WorldObjectHighlightService _highlights;
    private readonly WorldObjectSelectionService _selection;
    /// <summary>
    /// The cinematic service reads this field each time it is asked, so a test can still change it
    /// after the constructor.
    /// </summary>
    private bool _isFilmInGame;

    public SelectionTests()
    {
        _highlights = new WorldObjectHighlightService { MessageHub = Hub };
        _highlights.Start();
        _selection = new WorldObjectSelectionService
        {
            CinematicService = Answers.Of<ICinematicService>((nameof(ICinematicService.IsInGameCinematic), _ => _isFilmInGame)),
            GameWorldReferenceService = References, MessageHub = Hub, WorldObjectHighlightService = _highlights,
        };
        _selection.Start();
        Hub.Subscribe<WorldObjectSelectedEvent>(message => _story.Add($"+{message.EntityId.Key}"), this);
        Hub.Subscribe<WorldObjectDeselectedEvent>(message => _story.Add($"-{message.EntityId.Key}"), this);
        Hub.Subscribe<WorldObjectHighlightService.WorldObjectHighlightEvent>(message => _story.Add($"{message.EntityId.Key}{message.Highlight}"), this);
    }

    /// <summary>
    /// Selecting the same object again tells nothing. A change of object reports the old one first,
    /// an invalid id clears the selection, and clearing it once more is silent.
    /// </summary>
    [Fact]
    public void One_object_is_selected_at_a_time_and_every_change_is_told_once()
    {
        _selection.SelectGameWorldObject(_barn, alignInScreen: true);
        _selection.SelectGameWorldObject(_barn, alignInScreen: true);
        _selection.SelectGameWorldObject(_mill, alignInScreen: false);
        Assert.True(_selection.IsSelected(_mill));
        _selection.SelectGameWorldObject(EntityId.Invalid, alignInScreen: false);
        _selection.DeselectGameWorldObject();
        Assert.Equal(["+1", "-1", "+2", "-2"], _story);
    }

    /// <summary>
    /// The barn is highlighted twice, so the first removal only lowers its count and tells nothing.
    /// The second brings it to 0 and gives "1False".
    /// </summary>
    [Fact]
    public void Highlights_add_up_until_they_are_taken_back()
    {
        _highlights.HighlightWorldObject(_barn);
        _highlights.HighlightWorldObject(_barn);
        _highlights.HighlightWorldObject(_mill);
        _highlights.RemoveHighlight(_barn);
        _highlights.RemoveHighlight(_barn);
        Assert.Equal(["1True", "2True", "1False"], _story);
    }

    /// <summary>
    /// An empty set is a view that shows nothing, while null ends the viewer's turn. The mill goes
    /// dark when the last viewer comes with his empty set, and the first viewer's end changes
    /// nothing because the last still rules. When he ends too, the barn's own highlight, kept all
    /// along, comes back.
    /// </summary>
    [Fact]
    public void What_the_last_viewer_shows_stands_in_for_all_other_highlights_until_he_ends_it()
    {
        var first = new object();
        var last = new object();
        _highlights.HighlightWorldObject(_barn);
        _highlights.HighlightOnly(first, new HashSet<EntityId> { _mill });
        _highlights.HighlightOnly(last, new HashSet<EntityId>());
        _highlights.HighlightOnly(first, null);
        Assert.Equal(["1True", "1False", "2True", "2False"], _story);
        Assert.False(_highlights.IsHighlighted(_barn));
        _highlights.HighlightOnly(last, null);
        Assert.Equal("1True", _story[^1]);
    }

    /// <summary>
    /// The last two rows publish the same message. Only the answer of the cinematic service decides
    /// whether the selection stays.
    /// </summary>
    [Theory]
    [InlineData("a screen", false)]
    [InlineData("its own timer", true)]
    [InlineData("no energy", false)]
    [InlineData("a film", false)]
    [InlineData("a film in the game", true)]
    public void The_selection_ends_when_something_else_begins(string what, bool stays)
    {
        _selection.SelectGameWorldObject(_barn, alignInScreen: false);
        _isFilmInGame = what == "a film in the game";
        switch (what)
        {
            case "a screen": Hub.Publish(new UiHudStateEvents.OpenUiCommand(null!)); break;
            // This command differs from the one above only in its data: a screen for skipping a
            // timer leaves the selection as it is.
            case "its own timer": Hub.Publish(new UiHudStateEvents.OpenUiCommand(null!, new SkipTimerViewData())); break;
            case "no energy": Hub.Publish(new ZoneEnergyIsZeroEvent(default)); break;
            default: Hub.Publish(new CinematicStartedEvent(Key.None)); break;
        }

        Assert.Equal(stays, _selection.IsSelected(_barn));
    }
}
