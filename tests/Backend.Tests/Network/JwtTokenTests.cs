/*
 * Tests that CoreJwtToken writes a token to the secure store, that a new instance reads it back,
 * and that malformed ones are rejected both when saving and when loading.
 */
using System.Buffers.Text;

namespace Pallmere.Backend.Tests;

public sealed class JwtTokenTests : OnlineTest
{
    [Fact]
    public void A_saved_token_is_there_at_the_next_start_until_it_expires()
    {
        var expiry = (long)(Time.UtcNow - DateTime.UnixEpoch).TotalSeconds + 600;
        // The question marks force an underscore into the base64url text, where plain base64 would
        // have a slash.
        new CoreJwtToken(SecureStore).Save($"head.{Base64Url.EncodeToString(Encoding.UTF8.GetBytes($$"""{"sub":"7","exp":{{expiry}},"x":"???"}"""))}.sign");

        var token = new CoreJwtToken(SecureStore);
        Assert.Equal((7, false), (token.PlayerId, token.IsExpired));
        // One second past the 600 granted.
        Pass(601);
        Assert.True(token.IsExpired);
    }

    [Theory]
    [InlineData("no payload")]
    [InlineData("head.abcde")]
    [InlineData("head.bm9uc2Vuc2U")]
    public void A_bad_token_is_not_stored_and_a_stored_one_counts_as_none(string bad)
    {
        Assert.ThrowsAny<Exception>(() => new CoreJwtToken(SecureStore).Save(bad));
        Assert.Empty(Secrets);

        Secrets["core-jwt-token"] = bad;
        Assert.Null(new CoreJwtToken(SecureStore).Token);
    }
}
