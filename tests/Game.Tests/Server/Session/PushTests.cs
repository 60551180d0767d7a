/*
 * Hands STOMP frames to the push service and checks which records reach a listener. Each case
 * starts its own MultiplayerDataChangedService and registers Parcel with it, so any other class
 * name in a body has no taker.
 */
using Pallmere.Backend.Network;

namespace Pallmere.Game.Tests;

public sealed class PushTests : ServiceStage
{
    private const string Gift = """{"className":"Parcel","payload":"{\"size\":3}"}""";

    /// <summary>
    /// A listed Trap must not stop the Parcel behind it. A body with a space after its opening
    /// brace yields nothing, as does any command but MESSAGE here.
    /// </summary>
    [Theory]
    [InlineData("MESSAGE", $$"""{"dataObjects":[{{Gift}},{{Gift}}]}""", 2)]
    [InlineData("MESSAGE", $$"""{"dataObjects":[{"className":"Trap","payload":"{}"},{{Gift}}]}""", 1)]
    [InlineData("MESSAGE", $$"""{ "dataObjects":[{{Gift}}]}""", 0)]
    [InlineData("ERROR", $$"""{"dataObjects":[{{Gift}}]}""", 0)]
    public void A_push_creates_only_records_that_somebody_waits_for(string command, string body, int parcels)
    {
        var records = new MultiplayerDataChangedService();
        var received = new List<Parcel>();
        records.Start();
        records.Register<Parcel>(received.Add);

        new PallmereSocketPushService { MultiplayerDataChangedService = records }.OnStompFrameReceived(new StompMessage(command, body));

        Assert.Equal(Enumerable.Repeat(new Parcel(3), parcels), received);
    }

    public sealed record Parcel(int Size);

    public sealed class Trap
    {
        /// <summary>
        /// Fails the test as soon as a body's class name alone is enough to construct an object.
        /// </summary>
        public Trap() => Assert.Fail("A push has created a type of its own choice.");
    }
}
