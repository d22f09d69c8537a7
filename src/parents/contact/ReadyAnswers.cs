namespace Velundra.Parents.Contact;

/// <summary>What many families have asked already. Nobody is told to write where there is no way to do so.</summary>
public sealed class ReadyAnswers : Component
{
    private static readonly string[] Ways = ["server.address", "site.mail", "site.telephone", "site.social"];

    /// <summary>Copied for each question.</summary>
    public ReadyAnswer template = null!;
    public Label greeting = null!;

    /// <summary>There is some way to the makers.</summary>
    public static bool CanWrite => Ways.Any(Settings.Has);

    protected override void OnStart()
    {
        var canWrite = CanWrite;
        greeting.Text = "سلام! شاید جوابتان همین پایین باشد." + (canWrite ? " اگر نبود، با کلمه‌های خودتان برایمان بنویسید." : "");
        var place = template.Object.SiblingIndex;
        foreach (var record in PipeRecordList.Read(Content.Text("contact/questions") ?? "").OfType<string[]>())
        {
            var card = template.Object.Copy(template.Object.Parent).Need<ReadyAnswer>();
            card.question.Text = record[0];
            card.answer.Text = canWrite ? $"{record[1]} {record.At(2)}".TrimEnd() : record[1];
            card.Object.SiblingIndex = ++place;
            card.Object.ActiveSelf = true;
        }
    }
}
