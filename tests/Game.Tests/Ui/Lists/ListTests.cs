/*
 * Checks pickers, a pool of list items and carousel dots at the edges of their ranges. Each test
 * makes a widget from a template or from XML, gives it an index, a page or a request, and reads
 * back its texts, buttons and children. Indexes that are too low, too high or meant for an empty
 * list are the main concern.
 */
namespace Pallmere.Game.Tests;

public sealed class ListTests : WidgetStage
{
    /// <summary>
    /// With cycling, -1 wraps to the last option and 3 to the first, and both buttons stay usable.
    /// Without it, 5 stops at "c" and -4 at "a", and the button that leads further out is switched
    /// off. An empty list gives an empty text and no usable button.
    /// </summary>
    [Theory]
    [InlineData(3, true, -1, "c", true, true)]
    [InlineData(3, true, 3, "a", true, true)]
    [InlineData(3, false, 5, "c", true, false)]
    [InlineData(3, false, -4, "a", false, true)]
    [InlineData(0, true, 0, "", false, false)]
    public void A_picker_wraps_or_stops_at_its_ends(int options, bool cycles, int index, string text, bool goesBack, bool goesOn)
    {
        var picker = Make<ButtonListBox>("<Use template='Picker' />");
        picker.Init(new[] { "a", "b", "c" }[..options], localizeStrings: false, index, cycles);
        Assert.Equal((text, goesBack, goesOn), (picker.LabelField.Text, picker.Previous.Interactable, picker.Next.Interactable));
    }

    [Fact]
    public void A_pool_hands_items_out_again_in_the_order_of_asking_and_forgets_destroyed_ones()
    {
        var pool = Make<UiPooledItemsHandler>("<Scroll component='UiPooledItemsHandler' Prefab='Item' size='500' />");
        var first = pool.Spawn<ImageWithNumber>();
        var second = pool.Spawn<ImageWithNumber>();
        pool.Despawn(first);
        Assert.Same(first, pool.Spawn<ImageWithNumber>());
        Pass();
        // The reused item moves behind the second one, since the order of children is the order on
        // the screen.
        Assert.Equal([second.SceneObject, first.SceneObject], pool.Get<ScrollView>()!.Content.SceneObject.Children);
        Assert.Equal(new Vector2(176), ((Rectangle)first.Transform).Size);

        // The pool still lists the destroyed item here, so DespawnAll has to pass over it.
        second.SceneObject.DestroyNow();
        pool.DespawnAll();
        Assert.False(first.SceneObject.ActiveSelf);
        Assert.Same(first, pool.Spawn<ImageWithNumber>());
    }

    [Theory]
    [InlineData(3, 7, "3 / 3")]
    [InlineData(3, -2, "1 / 3")]
    [InlineData(0, 0, "0 / 0")]
    public void The_marked_dot_is_one_that_exists(int count, int page, string text)
    {
        var dots = Make<CarouselDotsView>("""
            <Row component="CarouselDotsView" ShowPageIndex="true">
              <Row id="CarouselContainer"><Template id="Dot"><Icon icon="disc" /></Template></Row><Label id="PageIndexText" />
            </Row>
            """);
        // Five dots come first, so the second call has to take some away and not merely add.
        dots.InitCarousel(5, 0);
        dots.InitCarousel(count, page);
        Assert.Equal((text, count), (dots.PageIndexText!.Text, dots.SceneObject.GetAllInChildren<Image>().Count));
    }

    /// <summary>
    /// The text counts from one. Eggs are not on offer, so the picker falls back to index 0, which
    /// is Wheat.
    /// </summary>
    [Theory]
    [InlineData(Key.Milk, "2/2", Key.Milk)]
    [InlineData(Key.Eggs, "1/2", Key.Wheat)]
    public void A_picker_of_types_begins_at_the_wanted_one_or_else_the_first(
        Key wanted, string text, Key selected)
    {
        var picker = Make<ZoneTypeIndexListBox>("""
            <Row component="ZoneTypeIndexListBox"><Button id="Previous" /><Label id="LabelField" /><Button id="Next" /></Row>
            """);
        picker.Init([Key.Wheat, Key.Milk], wanted, allowOptionCycling: false);
        Assert.Equal((text, selected), (picker.LabelField.Text, picker.Selected));
    }
}
