namespace Velundra.Tests.Engine.Text;

public class TextLayoutTests
{
    [Theory]
    [InlineData("پیشرفت 100% شد", "پیشرفت ۱۰۰٪ شد")]
    [InlineData("100%", "۱۰۰٪")]
    [InlineData("%6.33", "٪۶٫۳۳")]
    [InlineData("12:30", "۱۲:۳۰")]
    [InlineData("نسخه 2.4.1 از MP3", "نسخه 2.4.1 از MP3")]
    [InlineData("Level 3", "Level 3")]
    [InlineData("بازی 3 از PizzaGame", "بازی ۳ از PizzaGame")]
    public void Numbers_in_Persian_texts_have_Persian_digits(string text, string shown) =>
        Assert.Equal(shown, new TextLayout { Text = text }.Shown);

    [Theory]
    [InlineData("سارا و Zumi 12 ساله", "سارا Zumi ۲ ۱ ساله")]
    [InlineData("Zumi (۳۴) ساله", "Zumi ۴ ۳ ساله")]
    [InlineData("حساب کن: 9 - 4 = 5", "حساب ۵ = ۴ - ۹")]
    [InlineData("تلفن 0912-345-6789 است", "تلفن ۶۷۸۹ ۳۴۵ ۰۹۱۲ است")]
    [InlineData("تلفن 09… است", "تلفن … ۰۹ است")]
    [InlineData("کودکان 2 - 7 ساله", "کودکان ۲ - ۷ ساله")]
    [InlineData("بشمار: 1-2-3!", "بشمار ۱ ۲ ۳")]
    [InlineData("دمای -5 درجه", "دمای ۵ - درجه")]
    [InlineData("زومی و Zumi 80%", "زومی Zumi ۸۰ ٪")]
    public void Names_numbers_and_sums_stand_where_a_Persian_reader_looks_for_them(string written, string read)
    {
        var text = new TextLayout { Text = written, Width = 600 };
        var boxes = new List<SKRect>();
        var places = read.Split(' ').Select(part =>
        {
            var start = text.Shown.IndexOf(part, StringComparison.Ordinal);
            text.Selection(start, start + part.Length, boxes);
            return Assert.Single(boxes).MidX;
        }).ToArray();
        Assert.Equal(places.OrderDescending(), places);
    }

    [Theory]
    [InlineData("سلام بچه‌ها", 6)]
    [InlineData("سلام <mark=#FFF3A8>بچه‌ها</mark>", 2)]
    public void A_typed_text_keeps_the_joined_forms_and_places_of_its_final_letters(string written, int typed)
    {
        using var text = new TextLayout { Text = written, Width = 600, Height = 100, Size = 72 };
        var whole = Draw(text);
        text.Revealed = typed;
        var half = Draw(text);

        // Whatever shows while typing is exactly what stays: nothing is drawn that the whole text lacks.
        Assert.Contains(half, ink => ink);
        Assert.Contains(whole.Zip(half), pair => pair.First && !pair.Second);
        Assert.DoesNotContain(whole.Zip(half), pair => pair.Second && !pair.First);
    }

    [Fact]
    public void A_colour_inside_a_word_does_not_part_its_letters()
    {
        var plain = new TextLayout { Text = "مدادرنگی", Width = 600, Height = 100 };
        var colored = new TextLayout { Text = "مداد<color=#F0444B>رن</color>گی", Width = 600, Height = 100 };

        Assert.Equal(plain.Shown, colored.Shown);
        Assert.Equal(plain.TextWidth, colored.TextWidth);
        Assert.Equal(Draw(plain), Draw(colored));
    }

    [Fact]
    public void Both_letters_of_one_sign_keep_their_colours()
    {
        using var text = new TextLayout { Text = "گی<color=#FF0000>ل</color><color=#00FF00>ا</color>س", Width = 600, Height = 100, Size = 72 };
        using var bitmap = new SKBitmap(600, 100);
        using var canvas = new SKCanvas(bitmap);
        text.Draw(canvas);
        int[] Columns(SKColor color) => [.. Enumerable.Range(0, 600).Where(x => Enumerable.Range(0, 100).Any(y => bitmap.GetPixel(x, y) == color))];
        var (lam, alef) = (Columns(SKColors.Red), Columns(SKColors.Lime));

        Assert.True(lam.Length > 5 && alef.Length > 5);
        Assert.True(alef[^1] < lam[0]);
    }

    [Fact]
    public void A_long_caption_shrinks_into_its_box_without_breaking_a_word()
    {
        var text = new TextLayout { Text = "رنگ‌آمیزی دایناسورهای مهربان", Width = 190, Height = 110, Size = 60, Shrink = true };

        Assert.InRange(text.TextWidth, 100, 190.5f);
        Assert.InRange(text.TextHeight, 40, 110.5f);
        Assert.InRange(text.ShownSize, 15, 40);
    }

    [Fact]
    public void No_word_of_a_centred_text_stands_alone_in_its_last_line()
    {
        var text = new TextLayout { Text = "بیا یه بازی دیگه انتخاب کن!", Width = 500, Height = 150, Size = 48 };
        var runs = new List<SKRect>();
        text.Selection(0, text.Shown.Length, runs);
        var lines = runs.GroupBy(run => run.Top).Select(line => line.Aggregate(SKRect.Union)).ToArray();

        Assert.Equal(2, lines.Length);
        Assert.All(lines, line => Assert.Equal(250, line.MidX, 10f));
        Assert.InRange(lines[1].Width / lines[0].Width, 0.6f, 1.2f);
    }

    [Fact]
    public void The_caret_walks_from_right_to_left_and_a_tap_finds_it_again()
    {
        var text = new TextLayout { Text = "نام من", Width = 400, Align = TextAlign.Start };

        for (var i = 0; i <= text.Shown.Length; i++)
        {
            Assert.True(i == 0 || text.Caret(i).Left < text.Caret(i - 1).Left);
            Assert.Equal(i, text.IndexAt(text.Caret(i).Left, 20));
        }
        Assert.Equal(400, new TextLayout { Width = 400, Align = TextAlign.Start }.Caret(0).Left);
    }

    [Fact]
    public void Emoji_count_like_the_characters_of_the_text_and_never_crash()
    {
        var text = new TextLayout { Text = "آفرین 😀👍🏽 زومی 👩‍🚀", Width = 600, Height = 100 };
        for (var i = 0; i <= text.Shown.Length; i++)
        {
            text.Revealed = i;
            Draw(text);
            text.Caret(i);
        }
        Assert.Equal(text.Shown.Length, text.IndexAt(-100, 50));
    }

    /// <summary>Laid out whole, it would take all memory that there is.</summary>
    [Fact]
    public void Of_a_text_without_end_the_beginning_shows()
    {
        using var text = new TextLayout { Width = 800, Text = string.Concat(Enumerable.Repeat("سیب 12 😀 ", 200_000)) };
        Assert.InRange(text.TextHeight, 1000, 100_000);
        Assert.InRange(text.Shown.Length, 5000, 20_000);
    }

    [Fact]
    public void Drawing_a_finished_text_leaves_no_garbage()
    {
        using var surface = SKSurface.Create(new SKImageInfo(200, 100));
        using var text = new TextLayout { Text = "بازی", ShadowColor = SKColors.Black, ShadowBlur = 3 };
        text.Draw(surface.Canvas);

        Assert.Equal(0, Garbage.Of(() =>
        {
            for (var i = 0; i < 100; i++)
            {
                text.Draw(surface.Canvas, i / 100f);
            }
        }));
    }

    private static bool[] Draw(TextLayout text)
    {
        using var bitmap = new SKBitmap(600, 100);
        using var canvas = new SKCanvas(bitmap);
        text.Draw(canvas);
        return [.. bitmap.Pixels.Select(pixel => pixel.Alpha > 0)];
    }
}
