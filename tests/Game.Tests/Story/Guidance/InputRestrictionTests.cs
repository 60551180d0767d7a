/*
 * Checks which interface elements and world objects stay usable while input is restricted. The
 * constructor puts an InputRestrictionService and the UiReferenceService it depends on onto one
 * hub and starts both. A test then sets a rule with WhitelistObjects and asks
 * IsUiObjectInteractable or IsWorldObjectInteractable for the outcome.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Game.Story.AllowedPlayerInput;

namespace Pallmere.Game.Tests;

public sealed class InputRestrictionTests : UiStage
{
    private static readonly UiReferenceKey PanelKey = new(Wheat, default, default);

    private readonly UiReferenceService _references;
    private readonly InputRestrictionService _service;

    public InputRestrictionTests()
    {
        _references = new UiReferenceService { MessageHub = Hub };
        _service = new InputRestrictionService { MessageHub = Hub, UiReferenceService = _references };
        _references.Start();
        _service.Start();
    }

    [Theory]
    [InlineData(All, "", "", true)]
    [InlineData(Nothing, "NotInputRestricted", "", true)]
    [InlineData(Nothing, "NotInputRestrictedWhenNothing", "", true)]
    [InlineData(Nothing, "", "NotInputRestricted", false)]
    [InlineData(Specified, "", "NotInputRestricted", true)]
    [InlineData(Specified, "NotInputRestrictedWhenNothing", "", false)]
    public void Tags_free_an_element_but_not_from_a_block_of_all_input(AllowedPlayerInput rule, string own, string parents, bool isUsable)
    {
        // One string tags the panel and the other the button, so the rows tell an element's own
        // tag from an inherited one. Under Nothing an inherited NotInputRestricted does not help,
        // under Specified it does.
        var button = new SceneObject("Button", new SceneObject("Panel") { Tag = parents }) { Tag = own };
        _service.WhitelistObjects(new() { UiInteraction = rule });
        Assert.Equal(isUsable, _service.IsUiObjectInteractable(button));
        // AllowAll does not lift BlockAllInput: even the row with All, usable a moment ago, must
        // now answer false.
        _service.BlockAllInput();
        _service.AllowAll();
        Assert.False(_service.IsUiObjectInteractable(button));
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void An_element_that_comes_later_is_allowed_unless_the_restriction_was_replaced(bool isReplaced)
    {
        // The key is whitelisted before anything is registered under it, so the permission has to
        // take hold on registration. A second call without WhitelistedUi replaces the first and
        // drops the pending key.
        _service.WhitelistObjects(new() { UiInteraction = Specified, WhitelistedUi = [PanelKey] });
        if (isReplaced)
            _service.WhitelistObjects(new() { UiInteraction = Specified });
        var panel = new SceneObject("Panel");
        _references.RegisterUiReference(PanelKey, panel);
        Assert.Equal(!isReplaced, _service.IsUiObjectInteractable(new SceneObject("Button", panel)));
    }

    [Fact]
    public void Things_are_allowed_by_id_or_type_and_a_type_named_twice_changes_nothing()
    {
        _service.WhitelistObjects(new()
        {
            WorldInteraction = Specified, SwipingDisabled = true, WhiteListedWorldObjects = [new(Barn, new EntityId(5)), new(FarmPlot)],
        });
        // Naming Barn twice without an id makes the call throw. The answers below still follow the
        // first restriction, so a failed call must leave the rule in force untouched.
        Assert.ThrowsAny<Exception>(() => _service.WhitelistObjects(new()
        {
            WorldInteraction = Specified, WhiteListedWorldObjects = [new(Barn), new(Barn)],
        }));
        // Barn 5 matches its id and Barn 6 does not. FarmPlot 7 passes because its entry names no
        // id, but the same plot fails for a swipe, as SwipingDisabled is set.
        Assert.Equal(
            [true, false, true, false], [Allows(5, Barn), Allows(6, Barn), Allows(7, FarmPlot), Allows(7, FarmPlot, isSwipe: true)]);

        bool Allows(int id, Key type, bool isSwipe = false) =>
            _service.IsWorldObjectInteractable(
                Answers.Of<IInteractable>(("EntityId", _ => new EntityId(id)), ("ZoneType", _ => type)), isSwipe);
    }
}
