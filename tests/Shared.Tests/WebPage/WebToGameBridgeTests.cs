/*
 * Checks that the number a web page sends about its tab is turned into messages on the hub.
 */
using Modules.Services.MessageHub;
using Pallmere.Shared.Lifecycle;
using Pallmere.Shared.WebPage;

namespace Pallmere.Shared.Tests.WebPage;

public sealed class WebToGameBridgeTests
{
    [Theory, InlineData(1, true), InlineData(0, false), InlineData(2, false)]
    public void Only_a_one_means_that_the_tab_can_be_seen(int fromPage, bool isVisible)
    {
        var hub = new MessageHub { TickProvider = new TickProvider() };
        var told = new List<IMessage>();
        hub.Start();
        hub.WatchAll(told.Add);

        new WebToGameBridge { MessageHub = hub }.OnTabVisibilityChanged(fromPage);

        IMessage first = isVisible ? new ApplicationTabFocusGainedEvent() : new ApplicationTabFocusLostEvent();
        // The specific message has to come before the general one, and the messages are compared
        // by value. A 2 counts as hidden, just like 0.
        Assert.Equal([first, new ApplicationTabFocusChangedEvent(isVisible)], told);
    }
}
