namespace Pallmere.Play.Tests;

/// <summary>This part uses the screens of buildings.</summary>
public sealed partial class Player
{
    /// <summary>Clicks a building and waits until its screen accepts clicks.</summary>
    public IEnumerator Open<TView>(EntityId building) where TView : UiPresenter
    {
        yield return Click(building);
        yield return UntilOpen<TView>();
        yield return Wait(0.8f);
    }

    public IEnumerator DoubleClick(SceneObject element) => Click(PlaceOf(element), times: 2, Pace.DoubleClick);

    /// <summary>Clicks a pixel several times, and waits until the result can be seen.</summary>
    public IEnumerator Click(Vector2 pixel, int times, Pace pace)
    {
        yield return Click(pixel);
        for (var click = 1; click < times; click++)
            yield return Click(pixel, pace);
        yield return Wait(0.5f);
    }

    /// <summary>
    /// Clicks a pixel several times with this pause between the clicks, whatever comes, and waits until the result can be seen.
    /// </summary>
    public IEnumerator Click(Vector2 pixel, int times, double seconds)
    {
        for (var click = 0; click < times; click++)
        {
            yield return ClickAtOnce(pixel);
            while (Time.Now - _lastClick < seconds - Time.Delta / 2)
                yield return null;
        }

        yield return Wait(0.5f);
    }

    /// <summary>Clicks a price in diamonds, and confirms it if the game asks.</summary>
    public IEnumerator SpendDiamonds(PremiumButtonView button)
    {
        yield return Click(button.PremiumButton);
        yield return Wait(0.3f);
        if (IsOpen<ButtonConfirmView>())
        {
            Assert.Contains(button.PremiumPriceText.Text, TextsOf(Screen<ButtonConfirmView>()));
            yield return ConfirmPrice();
        }

        yield return Wait(0.6f);
    }

    /// <summary>
    /// Confirms a price that was clicked. If the question lay on it, more clicks on the price would pay unseen. If it lay on another
    /// button, a click too many on the question would press that one.
    /// </summary>
    public IEnumerator ConfirmPrice()
    {
        yield return UntilOpen<ButtonConfirmView>();
        var question = Screen<ButtonConfirmView>().Container;
        if (!IsInWindow(question) || AreaOf(question).Contains(_lastPlace))
            throw Failure("The question lies on the price, or not in the window.");
        if (LoadedScenes.FindAll<Button>().Find(IsCovered) is { } button)
            throw Failure($"The question lies on {button.SceneObject.ScenePath}.");
        yield return Click<ButtonConfirmView>(nameof(ButtonConfirmView.ConfirmButton));

        bool IsCovered(Button button) => button != Screen<ButtonConfirmView>().ConfirmButton
            && AreaOf(button.Rectangle) is var area && area.Overlaps(AreaOf(question)) && !area.Contains(_lastPlace);
    }

    /// <summary>
    /// Clicks the place of the price again and again, like a player who means what was there before. This must buy nothing.
    /// </summary>
    public IEnumerator MissTheChange(PremiumButtonView button)
    {
        var place = PlaceOf(button.SceneObject);
        var diamonds = AmountOf(Key.HardCurrency);
        foreach (var seconds in (double[])[0.32, 1])
        {
            yield return Wait(0.5f);
            yield return Click(place, times: 4, seconds);
            if (IsOpen<ButtonConfirmView>())
                yield return Escape();
        }

        Assert.Equal(diamonds, AmountOf(Key.HardCurrency));
    }

    public IEnumerator BuyWhatIsMissing()
    {
        yield return UntilOpen<MissingResourcesPopUp>();
        yield return SpendDiamonds(Screen<MissingResourcesPopUp>().BuyPremiumButton);
    }

    /// <summary>Opens a category of the build menu from the main HUD.</summary>
    public IEnumerator OpenBuildMenu(MarketScreenView.TabType category)
    {
        yield return Click(LoadedScenes.FindAll<BuildMenuHudButton>().Single().SceneObject.GetAllInChildren<Button>()[0]);
        yield return UntilOpen<MarketScreenView>();
        yield return Click(Screen<MarketScreenView>().Tabs.Single(tab => tab.Type == category).GroupButton);
        yield return Wait(0.3f);
    }

    public BuildingMenuItemView CardOf(Key type) =>
        Screen<MarketScreenView>().Items.SpawnedItems.OfType<BuildingMenuItemView>().Single(card => card.ZoneType == type);

    /// <summary>Drags a recipe into the open workshop.</summary>
    public IEnumerator StartRecipe(Key recipe)
    {
        var screen = Screen<ProductionScreenView>();
        yield return Drag(PlaceOf(screen.Tiles.Single(tile => tile.Resource == recipe).SceneObject), PlaceOf(screen.MainSlot.SlotImage));
        yield return Wait(0.6f);
    }
}
