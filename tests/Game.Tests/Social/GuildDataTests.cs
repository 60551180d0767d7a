/*
 * Checks how guild data from outside is read: banner texts, chat lines and member names. A chat
 * line is a JSON envelope whose payload is itself JSON in a string, and Read passes it to the
 * handler inside a stubbed chat message with fixed sender data. Unusable lines give null, overlong
 * names and texts are shortened, and the sender data of the envelope wins over the payload.
 */
using Pallmere.Backend.Chat;

namespace Pallmere.Game.Tests;

public sealed class GuildDataTests
{
    [Theory]
    [InlineData(null, "0,0,0,0")]
    [InlineData("1,2,3,4", "1,2,3,4")]
    [InlineData("1,x,,-4", "1,0,0,-4")]
    public void A_banner_is_four_numbers(string? text, string read) => Assert.Equal(read, $"{GuildBannerIdViewData.Parse(text)}");

    [Theory]
    [InlineData("")]
    [InlineData("1,2,3")]
    [InlineData("1,2,3,4,5")]
    public void A_banner_of_another_length_is_refused_but_can_be_shown(string text)
    {
        Assert.Throws<ZoneSimulationException>(() => GuildBannerIdViewData.Parse(text));
        Assert.Equal(default, GuildBannerIdViewData.ParseOrDefault(text));
    }

    [Theory]
    [InlineData("no JSON")]
    [InlineData("null")]
    [InlineData("[1]")]
    [InlineData("""{"className":"TextChatMessage"}""")]
    [InlineData("""{"className":"BaseChatMessage","payload":"{\"player\":{}}"}""")]
    [InlineData("""{"className":"TextChatMessage","payload":"{\"text\":\"Nobody says this\"}"}""")]
    [InlineData("""{"className":"TextChatMessage","payload":"{\"player\":7}"}""")]
    [InlineData("""{"className":"PlayerKickedChatMessage","payload":"{\"player\":{}}"}""")]
    public void A_chat_line_that_is_no_whole_message_is_skipped(string text) => Assert.Null(Read(text));

    [Fact]
    public void Names_and_texts_that_no_field_would_take_are_cut()
    {
        // 6000 characters exceed both limits, 100 for a name and 2000 for a text.
        var endless = new string('x', 6000);
        // The backslashes are literal in this raw string. They escape the inner quotes, because
        // the payload is placed inside a JSON string on the next line.
        var payload = $$$"""{\"player\":{\"name\":\"{{{endless}}}\"},\"text\":\"{{{endless}}}\"}""";
        var line = (TextChatMessage)Read($$"""{"className":"TextChatMessage","payload":"{{payload}}"}""")!;
        Assert.Equal((100, 2000), (line.Player.Name!.Length, line.Text!.Length));

        // The name limit also holds for plain deserialization, without the chat handler.
        var guild = PallmereJsonConvert.DeserializeObject<GuildMemberInfo>($$$"""{"player":{"name":"{{{endless}}}"}}""");
        Assert.Equal(100, guild.Player.Name!.Length);
    }

    [Fact]
    public void Sender_and_time_are_the_chat_servers_whatever_the_payload_claims()
    {
        var forged = new TextChatMessage("2026-05-01T12:00:00") { Player = new(3, "Rosa"), UserId = -1, Uuid = "mine", CreatedAt = 1 };
        // Records compare by value, so this also proves that the player and the time text come
        // through writing and reading unchanged, while the three claimed values are replaced.
        Assert.Equal(forged with { UserId = 7, Uuid = "m1", CreatedAt = 5000 }, Read(ChatMessageHandler.Write(forged)));
    }

    private static BaseChatMessage? Read(string text) => ChatMessageHandler.ParseChatMessageToGuildChatMessage(Answers.Of<IChatMessage>(
        ("Text", _ => text), ("Uuid", _ => "m1"), ("UserId", _ => 7L), ("CreatedAt", _ => 5000L)));
}
