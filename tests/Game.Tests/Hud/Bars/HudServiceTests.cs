/*
 * Checks two services of the heads-up display that keep something for later: one repeats currency
 * changes that came while the bar was closed, the other remembers which place on the screen
 * belongs to a key. Both are started before the first event or registration, and the tests count
 * what arrives on the hub.
 */
using Modules.GameEnums;
using Modules.ZoneSimulation.Events;
using Modules.ZoneSimulation.Ids;

namespace Pallmere.Game.Tests;

public sealed class HudServiceTests : ScreenStage
{
    [Fact]
    public void Currencies_that_change_while_their_bar_is_closed_are_told_again_when_it_opens()
    {
        var bar = Write("""<Screen view="EmptyPopup" layer="HudXpCurrency" />""");
        new CurrencyBarHudService { CurrencyHudType = bar, MessageHub = Hub, UiServiceWrapper = Screens }.Start();
        var told = new List<int>();
        Hub.Subscribe<ZoneCurrencyChangedEvent>(change => told.Add(change.Delta));

        Open<EmptyPopup>(bar);
        Change(1);
        Screens.CloseUi(bar);
        Change(2);
        Change(3);
        // The subscriber has also heard 2 and 3 as they were first published. Without clearing the
        // list, the repeats on opening could not be told from them.
        told.Clear();
        Open<EmptyPopup>(bar);
        Assert.Equal([2, 3], told);

        void Change(int delta) => Hub.Publish(new ZoneCurrencyChangedEvent { Delta = delta });
    }

    [Fact]
    public void The_first_place_on_a_screen_keeps_its_key_until_it_is_given_back()
    {
        var service = new UiReferenceService { MessageHub = Hub };
        service.Start();
        var key = new UiReferenceKey((Key)1001, EntityReference.Invalid, 0);
        var told = 0;
        Hub.Subscribe<UiReferenceAddedEvent>(_ => told++);
        service.RegisterUiReference(key, Root);
        // The second registration neither replaces Root nor raises another event. It is not kept
        // in reserve either: once the key is given back, the lookup yields null.
        service.RegisterUiReference(key, Cover());
        Assert.Equal((Root, 1), (service.GetUiReference(key), told));

        service.UnregisterUiReference(key);
        Assert.Null(service.GetUiReference(key));
    }
}
