/*
 * Tests NetworkHttp against a local server whose "/echo" path returns the request's body and names
 * its method in a header. Most tests arm the server with one fault for the next request, send
 * through the Get helper and compare the callback's outcome with the requests the server counted.
 * Get blocks in Until, which steps frames until one of the two callbacks has run.
 */
using System.Net;
using System.Net.Sockets;

namespace Pallmere.Backend.Tests;

public sealed class HttpTests : OnlineTest
{
    private readonly NetworkHttp _http = new();

    public HttpTests() => Server.Map("/echo", request => Answer.Text(200, request.Body, ("X-Method", request.Method)));

    private string Url => Server.Address + "/echo";

    /// <summary>
    /// A null error means that the success callback ran, so 304 counts as success while 302 and 503
    /// go to the error callback with their reason phrase.
    /// </summary>
    [Theory]
    [InlineData(200, null)]
    [InlineData(304, null)]
    [InlineData(302, "Found")]
    [InlineData(503, "Service Unavailable")]
    public void The_status_chooses_the_callback_and_no_redirect_is_followed(int status, string? error)
    {
        // The redirect points back to the same path. Following it would make a second request, and
        // the check for a single one would fail.
        Server.FailNext("/echo", Fault.Answers(status, "", ("Location", Url)));

        var (message, response) = Get();

        Assert.Equal((error, status, Url), (message, response.StatusCode, response.Headers["location"][0]));
        Assert.Single(Server.Requests);
    }

    [Fact]
    public void Payloads_and_headers_arrive_as_they_are()
    {
        byte[]? answer = null;
        _http.Put<byte[], string>("Käse", Url, (bytes, _) => answer = bytes, (_, _) => { },
            new() { ["If-None-Match"] = ["a1b2"], ["Content-Type"] = ["text/cheese"] });
        Until(() => answer != null);

        var request = Server.Requests.Single();
        Assert.Equal("Käse"u8, answer!);
        Assert.Equal(("PUT", "a1b2", "text/cheese"), (request.Method, request.Headers["If-None-Match"], request.Headers["Content-Type"]));
    }

    [Fact]
    public void A_line_break_in_a_header_sends_nothing_and_shows_no_secret()
    {
        // The request fails before anything is sent, and the error text leaves the header's value
        // out.
        var (error, response) = Get(new() { ["X-AUTH-TOKEN"] = ["secret\r\nX-Admin: yes"] });

        Assert.Equal(RequestState.Error, response.RequestState);
        Assert.DoesNotContain("secret", error);
        Assert.Empty(Server.Requests);
    }

    [Fact]
    public void A_request_whose_connection_is_cut_is_not_repeated()
    {
        // This leaves a connection that the next request may reuse. The count of two below is one
        // for each Get, so the cut request went out once.
        Get();
        Server.FailNext("/echo", Fault.CutAfterWork);

        var (error, response) = Get();

        Assert.StartsWith("The request encountered an error: ", error);
        Assert.Equal((null, 2), (response.StatusCode, Server.Requests.Count));
    }

    [Fact]
    public void Only_a_request_without_a_connection_has_certainly_not_arrived()
    {
        Server.FailNext("/echo", Fault.CutBeforeWork);
        // Once a connection existed, the client can't tell how far the request got and has to
        // answer true.
        Assert.True(Get().Response.MayHaveArrived);

        HttpResponse? refused = null;
        _http.Get<string>("http://127.0.0.1:1/", (_, _) => { }, (_, response) => refused = response, headers: null);
        Until(() => refused != null);
        Assert.False(refused!.MayHaveArrived);
    }

    [Fact]
    public void An_answer_that_does_not_come_times_out()
    {
        Get();
        Server.FailNext("/echo", Fault.HoldUntil(new TaskCompletionSource().Task));
        _http.SetTimeout(0.3f);
        _http.SetTimeout(0);

        var (error, response) = Get();

        Assert.Equal(("Connection timed out", RequestState.TimedOut), (error, response.RequestState));
        // Zero adds one log line and 0.3 adds none. Taking the line also clears it, as Dispose
        // fails a test with errors left in the log.
        Assert.Equal(["Do not call SetTimeout with a value of less than 1."], TakeErrors());
    }

    [Fact]
    public void An_answer_that_stops_in_its_middle_times_out_however_long_its_beginning_may_take()
    {
        using var server = new TcpListener(IPAddress.Loopback, port: 0);
        server.Start();
        var http = new NetworkHttp { LongestPause = TimeSpan.FromSeconds(0.3) };
        // This is far beyond the 60 seconds that Until waits, so the test can pass only through
        // LongestPause.
        http.SetTimeout(300);
        HttpResponse? failure = null;
        http.Get<string>($"http://{server.LocalEndpoint}/", (_, _) => { }, (_, response) => failure = response, headers: null);
        using var client = server.AcceptTcpClient();
        // Nine bytes are promised and four are sent. The socket stays open, so the client sees a
        // pause and no end.
        client.GetStream().Write("HTTP/1.1 200 OK\r\nContent-Length: 9\r\n\r\nhalf"u8);
        Until(() => failure != null);
        Assert.Equal(RequestState.TimedOut, failure!.RequestState);
    }

    /// <summary>
    /// The limit is inclusive: exactly 100,000 characters pass, one more fails.
    /// </summary>
    [Theory, InlineData(100_000, true), InlineData(100_001, false)]
    public void An_answer_that_is_far_too_large_is_not_read_to_its_end(int length, bool isTaken)
    {
        Server.FailNext("/echo", Fault.Answers(200, new string('x', length)));
        Assert.Equal(isTaken, Get(http: new NetworkHttp { LargestAnswer = 100_000 }).Error == null);
    }

    private (string? Error, HttpResponse Response) Get(Dictionary<string, List<string>>? headers = null, NetworkHttp? http = null)
    {
        (string?, HttpResponse)? outcome = null;
        (http ?? _http).Get<string>(Url, (_, response) => outcome = (null, response), (error, response) => outcome = (error, response), headers);
        Until(() => outcome != null);
        return outcome!.Value;
    }
}
