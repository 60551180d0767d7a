using System.Text;
using Pallmere.Core.Json;

namespace Pallmere.Core.Tests.Json;

public sealed class SkipValueTests
{
    [Theory]
    [InlineData("""{"a":[1,{"b":null},[],{}],"c]":"}","d":true}""")]
    [InlineData(" [ [ ] , -1.5e3 , false ] ")]
    [InlineData("\"text\"")]
    public void A_value_is_skipped_to_its_end_and_no_further(string value) => Assert.Equal('#', MarkAfter(value + "#"));

    [Theory]
    [InlineData("""[1,"QuestId":{"Key":12}}""")]
    [InlineData("""{"a":1]""")]
    [InlineData("[1}")]
    [InlineData("[1 2]")]
    [InlineData("[1,]")]
    [InlineData("[,1]")]
    [InlineData("""{"a"}""")]
    [InlineData("""{"a":1,}""")]
    [InlineData("{1:2}")]
    [InlineData("[[1]")]
    public void A_broken_value_is_an_error(string value) => Assert.Throws<JsonFormatException>(() => MarkAfter(value));

    [Fact]
    public void No_nesting_is_too_deep() =>
        Assert.Equal('#', MarkAfter($"{string.Concat(Enumerable.Repeat("[[{\"a\":", 100_000))}1{string.Concat(Enumerable.Repeat("}]]", 100_000))}#"));

    private static char MarkAfter(string json)
    {
        var reader = new JsonTokenReader(Encoding.UTF8.GetBytes(json));
        reader.SkipValue();
        return reader.PeekToken();
    }
}
