/*
 * Checks text shortening, splitting and hashing, and the installation id kept in the preferences.
 */
using Shared.Utils;

namespace Pallmere.Shared.Tests.Text;

public class StringUtilsTests
{
    /// <summary>
    /// The length counts the kept characters without the appendix: six cut to 3 give "abc...",
    /// while exactly 3 stay unchanged. Null and empty text come back as they are, even with a
    /// negative length.
    /// </summary>
    [Theory]
    [InlineData("abcdef", 3, "...", "abc...")]
    [InlineData("abc", 3, "...", "abc")]
    [InlineData(null, 3, "...", null)]
    [InlineData("", -1, "...", "")]
    public void Truncating_keeps_the_beginning(string? text, int length, string appendix, string? expected) =>
        Assert.Equal(expected, StringUtils.Truncate(text, length, appendix));

    [Theory]
    [InlineData("key=value", "key")]
    [InlineData("=value", "")]
    [InlineData("value", "")]
    [InlineData("  ", "")]
    [InlineData(null, "")]
    public void Text_up_to_a_sign_is_empty_without_the_sign(string? text, string expected) =>
        Assert.Equal(expected, StringUtils.GetUntil(text, '='));

    [Fact]
    public void The_sum_of_a_text_has_upper_case_digits() =>
        Assert.Equal("900150983CD24FB0D6963F7D28E17F72", StringUtils.CreateMD5Hash("abc"));

    [Fact]
    public void An_installation_has_one_id_that_is_saved()
    {
        using var folder = new TestFolder();
        var id = UUIDGenerator.LoadOrCreateUUID();
        Assert.Equal(id, UUIDGenerator.LoadOrCreateUUID());
        // After the restart the id is read straight from the preferences, which shows that it was
        // saved and not just remembered.
        TestFolder.Restart();
        Assert.Equal(id, Preferences.GetString(UUIDGenerator.UUIDKey));
        Assert.True(Guid.TryParse(id, out _));
    }
}
